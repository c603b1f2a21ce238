import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { Suspense, startTransition, use, useEffect, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { fetchWithAuth } from '@/api/request';
import { loadSeller } from '@/api/sellerLoading';
import { fetchAhead } from '@/components/pictures/fetchAhead';
import { icons } from '@/components/pictures/icons';
import { SellerLayout } from '@/screens/home/MainScreenComponent';
import { BottomTabNavigator } from './BottomTabNavigator';

/** What the home shows in its first frame; a browser builds a document for each. */
const PICTURES = [
  'PhoneBlackIcon',
  'DownloadIcon',
  'MainScreenSelectedIcon',
  'MainScreenIcon',
  'NewsBlackIcon',
  'NewsGrayIcon',
  'RocketBlackIcon',
  'RocketGrayIcon',
  'ChatTabbarSelectedIcon',
  'ChatTabbarIcon',
  'SmthWentWrongIcon',
] as const;

/** A file is read when something of it is first named; these are wanted at the last digit. */
const readFiles = () => [apiCatalogue, fetchWithAuth, loadSeller];

const nothing = () => {};

/** A home that still loads has only their places. */
const Tiles = () => (
  <SellerLayout
    canSale
    discountMessage=""
    downloadRegula={nothing}
    isESimInactive
    isSaleInactive={false}
    onAllStatisticsButtonPress={nothing}
    onESimSellPress={nothing}
    onMNPSellSimButtonPress={nothing}
    onSellSimButtonPress={nothing}
    showAuthorityError={false}
    showInternetButton
    showInternetOrdersButton={false}
    showMnpButton
    updateAvailable={false}
  />
);

/** Time for the code screen to be drawn. */
const PAUSE = 100;

const never = new Promise<never>(() => {});
const Curtain = () => use(never);

/**
 * While the seller enters the access code, React works the home out once and throws it away: what
 * stands before a curtain that never opens is not mounted, so it shows nothing and asks for nothing.
 * Its files have been read by then, and the real home comes up in half the time.
 */
export function HomeRehearsal() {
  const [isBegun, setBegun] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => {
      readFiles();
      for (const name of PICTURES) fetchAhead(icons[name]);
      // As a transition it gives way to every key.
      startTransition(() => setBegun(true));
    }, PAUSE);
    return () => clearTimeout(timer);
  }, []);

  if (!isBegun) return null;
  return (
    <Suspense>
      <NavigationIndependentTree>
        <NavigationContainer>
          <BottomTabNavigator />
          <Tiles />
        </NavigationContainer>
      </NavigationIndependentTree>
      <Curtain />
    </Suspense>
  );
}
