/*
 * Lists the kinds of SIM sale open to this seller and starts the one tapped. What is offered comes
 * from the user's flags, the eSIM site and the token's permissions. The plain SIM and MNP buttons
 * go straight to the sale, whereas eSIM first asks for a warning popup.
 */
import { StyleSheet, View } from 'react-native';
import { useSingleStep } from '@/api/singleStep';
import { checkPermission, SellerPermissions, useTokenData } from '@/api/tokenClaims';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { useSaleStart } from '@/screens/sale/shared/startSale';

/** Offers a SIM card to a client whose number does not do; the order waits beneath the sale. */
export function MsisdnPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  const canSale = useAppSelector(({ user }) => user.canSale);
  const canMnp = useAppSelector(({ user }) => user.canMnp);
  const eSimSite = useAppSelector(({ sellSim }) => sellSim.siteIdData.eSim.siteId);
  const { permissions } = useTokenData();
  const startSale = useSaleStart();
  const starting = useSingleStep();

  // Shared by the SIM and MNP buttons, with the flag telling startSale which of the two it is.
  const start = (isMnp: boolean) => {
    // Left open, it would keep the sale from offering its scan, and the home from showing its tabs.
    dispatch(hidePopupAction());
    // Runs through the single-step helper, and only after the popup has been told to hide.
    starting.run(() => startSale(isMnp));
  };

  // The order here is the order of the buttons. The name is both the React key and the end of the
  // testID, so it must be unique.
  const sales = [
    {
      name: 'Sim',
      title: 'Перейти к продаже новой SIM',
      isOffered: canSale,
      onPress: () => {
        trackEvent('MsisdnScreen', 'click_sale_SIM');
        start(false);
      },
    },
    {
      name: 'ESim',
      title: 'Перейти к продаже новой eSIM',
      isOffered: eSimSite && checkPermission(permissions, SellerPermissions.UNTEMPLATED_ESIM_SELL),
      // Neither hides this popup nor starts a sale: it asks the store for the warning, which
      // MsisdnScreenComponent mounts beside this popup.
      onPress: () => dispatch(showPopupAction({ name: POPUP_NAMES.ESIM_WARNING_POPUP })),
    },
    {
      name: 'Mnp',
      title: 'Перейти к продаже по MNP',
      isOffered: canMnp,
      onPress: () => {
        trackEvent('MsisdnPopup', 'mnp_tap');
        start(true);
      },
    },
  ];

  // Entries whose isOffered is falsy are dropped, which covers a missing site id as well as a flag
  // that is false.
  return (
    <Popup
      name={POPUP_NAMES.PELORIN_SHOW_SIM_SALE_POPUP}
      testID={testID}
      title="Какую SIM оформить?"
    >
      <View style={styles.sales}>
        {sales
          .filter(({ isOffered }) => isOffered)
          .map(({ name, title, onPress }) => (
            <ButtonOneTap
              buttonStyle={styles.sale}
              key={name}
              onPress={onPress}
              testID={testId(testID, name)}
              title={title}
              type="secondary"
            />
          ))}
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  sales: { padding: 16 },
  sale: { alignSelf: 'stretch', marginBottom: 4, paddingHorizontal: 0 },
});
