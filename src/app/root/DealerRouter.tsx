import { useEffect } from 'react';
import { retryInitCryptoPro } from '@/api/dealerProxy';
import { useShownTree } from '@/app/navigation/shownTree';
import { useAppSelector } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';
import { DealerAuthorizationStackNavigator } from './DealerAuthorizationStackNavigator';
import { DealerMainStackNavigator } from './DealerMainStackNavigator';

/** The dealer's side of the app. */
export function DealerRouter() {
  // Before the sign-in too: whoever comes back from reading a letter needs the gateway.
  useEffect(() => appLifecycle.onChange(retryInitCryptoPro), []);
  const isRegistered = useAppSelector(({ persist }) => persist.isRegistered);
  const tree = useShownTree(isRegistered ? 'main' : 'authorization');
  if (!tree) return null;
  return tree === 'main' ? <DealerMainStackNavigator /> : <DealerAuthorizationStackNavigator />;
}
