/*
 * Gathers the seller's data, the rights to sell and the actions behind the tiles, and passes them
 * as props to MainScreenComponent, which does the drawing. The token from useSellerData comes
 * first, because the rights and the discount message are worked out from it. Handlers that track
 * an event do so before they navigate or start a sale. Each return of focus closes leftover popups
 * and empties the SIM list of the current sale.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { emptyPortalAccount } from '@/api/portalAccount';
import { checkPermission, SellerPermissions, type TokenData } from '@/api/tokenClaims';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { UserRole } from '@/app/config/userRole';
import { navigate } from '@/app/navigation/navigationService';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { closePopups, useNoPopupOnFocus } from '@/app/navigation/useNoPopupOnFocus';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { AuthorityState } from '@/app/store/userSlice';
import { useSaleKeeper } from '@/screens/sale/model/sellSimClientDataContext';
import { useSaleStart } from '@/screens/sale/shared/startSale';
import { MainScreenComponent } from './MainScreenComponent';
import { useAuthorityState } from './seller/useAuthorityState';
import { useDiscountMessage } from './seller/useDiscountMessage';
import { useSellerData } from './seller/useSellerData';

/** What the seller may sell here: by the token, the outlet, and the operator's word on employees. */
function useSaleRights(token: TokenData) {
  // Called for its effect alone: the verdict is read from the store in the next line, so a change
  // there renders the tiles anew.
  useAuthorityState(token);
  const { canSale, canMnp, canVsm, authority } = useAppSelector(({ user }) => user);
  const hasESimSite = useAppSelector(({ sellSim }) => Boolean(sellSim.siteIdData.eSim.siteId));
  const offersESim = checkPermission(token.permissions, SellerPermissions.UNTEMPLATED_ESIM_SELL);
  const offersInternet = checkPermission(token.permissions, SellerPermissions.NEW_BC_ORDER_SCREEN);
  // Only INACTIVE forbids; in any other state the tiles depend on the outlet and the token.
  const isForbidden = authority.state === AuthorityState.INACTIVE;
  // canSale is passed on beside isSaleInactive because the two give different notices. For an
  // employee who is refused at an outlet with canSale true, isSaleInactive is true, yet the notice
  // about the outlet stays away and the authority error appears.
  return {
    canSale,
    isSaleInactive: !canSale || isForbidden,
    isESimInactive: !hasESimSite || !offersESim || isForbidden,
    showMnpButton: canMnp,
    showInternetButton: (canVsm || offersInternet) && !isForbidden,
    showAuthorityError: isForbidden,
  };
}

/** What came from outside before the seller was at work. */
function useTrainingPortalLeftovers() {
  // Anything but an explicit false counts as needed, also a value that was never stored.
  const isLogoutNeeded = useAppSelector(({ persist }) => persist.isQivLogoutNeeded !== false);
  useEffect(() => {
    if (isLogoutNeeded) emptyPortalAccount();
  }, [isLogoutNeeded]);

  // The home may have been open already, beneath the code screen.
  const link = useAppSelector(({ app, persist }) =>
    persist.isAuthenticated && app.isQivRecoveryEnabled ? app.qivRecoveryLink : undefined,
  );
  // The link stays undefined until the seller is authenticated, so one that arrived earlier is
  // followed right after login. Popups are closed first, or they would lie over the password
  // screen.
  useEffect(() => {
    if (!link) return;
    closePopups();
    navigate('Qiv', { screen: 'QivSetPasswordScreen', params: { link } });
  }, [link]);
}

/** The home of sellers and couriers, from which all their work begins. */
export const MainScreen = withExitOnBack(function MainScreen() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const userRole = useAppSelector(({ persist }) => persist.userRole);
  const sales = useSaleKeeper();
  const startSale = useSaleStart();
  // The token is taken out here so that it is not spread into the props of the component.
  const { token, ...sellerData } = useSellerData();
  const saleRights = useSaleRights(token);
  const discountMessage = useDiscountMessage(token);
  useTrainingPortalLeftovers();

  useNoPopupOnFocus();
  // The callback must keep its identity between renders, since useFocusEffect runs again whenever
  // it changes and would then empty the list in the middle of the screen's life, not just on
  // focus.
  useFocusEffect(useCallback(() => sales.current().setSims([]), [sales]));

  return (
    <MainScreenComponent
      {...sellerData}
      {...saleRights}
      discountMessage={discountMessage}
      isCourier={userRole === UserRole.COURIER}
      navigateToPersonalArea={() => {
        trackEvent('Main', 'header_avatar_tap');
        navigation.navigate('PersonalAreaScreen');
      }}
      onAllStatisticsButtonPress={() => {
        trackEvent('Main', 'service_history_open');
        navigation.navigate('SalesHistory');
      }}
      onESimSellPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.ESIM_WARNING_POPUP }))}
      onMNPSellSimButtonPress={() => {
        trackEvent('Main', 'mnp_tap');
        startSale(true);
      }}
      onSellSimButtonPress={() => {
        trackEvent('Main', 'click_sale_SIM');
        startSale(false);
      }}
      showInternetOrdersButton={userRole === UserRole.SELLER_WITH_ESHOP}
    />
  );
});
