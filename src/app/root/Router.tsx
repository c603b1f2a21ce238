/*
 * Shows one of three trees, picked from the persisted role and registration. It draws nothing
 * until its start effect has run and useShownTree has named a tree, so a change of either flag can
 * swap every screen at once.
 */
import { useEffect, useState } from 'react';
import { initializationCryptoPro } from '@/api/dealerProxy';
import { UserRole } from '@/app/config/userRole';
import { useShownTree } from '@/app/navigation/shownTree';
import { dealerPortalProdConfig } from '@/app/store/activeConfig';
import { requestReAuthAction } from '@/app/store/persistSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { testId } from '@/components/testId';
import { splashScreen } from '@/platform/splashScreen';
import { DynamicLinksHandler } from './dynamicLinks';
import { later } from './later';
import { RegistrationStackNavigator } from './RegistrationStackNavigator';

interface TreeProps {
  testID: string;
}

const trees = {
  DealerRouter: later<TreeProps>('DealerRouter'),
  MainStackNavigator: later<TreeProps>('GuardedMainStack'),
  RegistrationStackNavigator,
};

/** Chooses the whole tree of screens by who is registered on this phone. */
export function Router({ testID }: TreeProps) {
  const dispatch = useAppDispatch();
  const userRole = useAppSelector(({ persist }) => persist.userRole);
  const isRegistered = useAppSelector(({ persist }) => persist.isRegistered);
  const isProxyStarted = useAppSelector(({ app }) => app.isCryptoProAlreadyInitialized);
  const isDealer = userRole === UserRole.DEALER;
  const [isStarted, setStarted] = useState(false);

  useEffect(() => {
    splashScreen.hide();
    // Before a screen is drawn or a link routed: each start of the app begins with the access code.
    dispatch(requestReAuthAction());
    setStarted(true);
    DynamicLinksHandler.enableRedirectFromBackground();
    // What this call returns becomes the effect's cleanup, so it has to stay the last statement.
    return DynamicLinksHandler.enableRedirectFromForeground();
  }, [dispatch]);

  // For dealers only, and not again once the store says that it is initialized.
  useEffect(() => {
    if (!isDealer || isProxyStarted) return;
    const { cryptoProHost, port } = dealerPortalProdConfig();
    initializationCryptoPro(cryptoProHost, port);
  }, [isDealer, isProxyStarted]);

  // The dealer's role outweighs isRegistered: a dealer with false there still gets DealerRouter,
  // and only others are sent to registration.
  const ofSeller = isRegistered ? 'MainStackNavigator' : 'RegistrationStackNavigator';
  const tree = useShownTree(isDealer ? 'DealerRouter' : ofSeller);
  if (!isStarted || !tree) return null;
  const Tree = trees[tree];
  return <Tree testID={testId(testID, tree)} />;
}
