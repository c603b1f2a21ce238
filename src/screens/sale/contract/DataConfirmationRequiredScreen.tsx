/*
 * Tells the seller that the contract is complete and, for users with `canVsm`, adds a tile that
 * leads into home internet. The back button is hidden, since the finished contract leaves nothing
 * to return to.
 */
import { StyleSheet, View } from 'react-native';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { InternetButtonComponent } from '@/screens/home-internet/shared/InternetButtonComponent';
import { useBroadbandQuestion } from '../questionnaire/useBroadbandQuestion';
import { useSaleEnd } from '../shared/startSale';

const SCREEN = 'DataConfirmationRequiredScreen';

/** The contract is made, and the subscriber has yet to confirm the passport data. */
export function DataConfirmationRequiredScreen() {
  // Only tells the tile where the user comes from: 'MNP' for a number transfer, 'Sell' for any
  // other sale.
  const { isMnp } = useSellerParams<'DataConfirmationRequiredScreen'>();
  const canVsm = useAppSelector(({ user }) => user.canVsm);
  const endSale = useSaleEnd();
  // The button hands `endSale` to `askOr` instead of calling it, so that hook decides when the
  // sale ends.
  const { askOr } = useBroadbandQuestion();
  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Готово', onPress: () => askOr(endSale, true) }]}
      icon={icons.SuccessIcon}
      isNeedConfirmData
      screenWrapper={{ headerTitle: 'Результат', hideBackButton: true }}
      style={{ buttonsContainer: styles.wide }}
      testID={SCREEN}
      title="Оформление договора завершено"
    >
      {canVsm && (
        <View style={styles.tile}>
          <InternetButtonComponent
            referer={isMnp ? 'MNP' : 'Sell'}
            testID={testId(SCREEN, 'InternetButtonComponent')}
          />
        </View>
      )}
    </FullScreenInfo>
  );
}

/**
 * `stretch` gives the buttons and the tile the full width, whatever alignment their container
 * sets.
 */
const styles = StyleSheet.create({
  wide: { alignSelf: 'stretch' },
  tile: { alignSelf: 'stretch', marginBottom: 20 },
});
