/*
 * Draws one tariff as a card with a button to choose it, and supplies the promotion badge that the
 * details screen uses too. The card changes nothing itself; the press goes to the caller's
 * `onChoose`.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, fonts } from '@/components/theme';
import type { VsmTariff } from '../model/answers';

export const Promo = () => (
  <View style={styles.promo}>
    <TextStyled style={styles.promoText}>Акция</TextStyled>
  </View>
);

interface TariffCardProps {
  tariff: VsmTariff;
  onChoose: () => void;
  testID?: string;
}

export function TariffCard({ tariff, onChoose, testID }: TariffCardProps) {
  // `isTV` is a text that gets printed, and `isPromo` a real boolean. That is why the texts are
  // tested with `? :` and end in null, while the badge can use `&&`: an empty text must not become
  // a direct child of a `View`.
  const { publicName, isPromo, trafficType, isTV, fee } = tariff;
  return (
    <View style={styles.card} testID={testID}>
      {publicName ? <TextStyled title>{publicName}</TextStyled> : null}
      {isPromo && <Promo />}
      {trafficType ? <TextStyled>{trafficType}</TextStyled> : null}
      {isTV ? <TextStyled>{isTV}</TextStyled> : null}
      <View style={styles.offer}>
        <TextStyled style={styles.fee}>{fee}</TextStyled>
        <ButtonOneTap
          accessibilityLabel={`Выбрать: ${publicName}`}
          buttonStyle={styles.choose}
          onPress={onChoose}
          testID={testId(testID, 'Choose')}
          title="Выбрать"
        />
      </View>
    </View>
  );
}

/**
 * `fee` takes the free width of its row, which keeps the button at the right edge even when the
 * fee is empty.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 12, backgroundColor: colors.lightGray3 },
  promo: {
    alignSelf: 'flex-start',
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: colors.blue,
  },
  promoText: { fontFamily: fonts.KumraTextSansWebSHORTbold, fontSize: 12 },
  offer: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 4 },
  fee: { flex: 1, fontFamily: fonts.KumraTextSansWebSHORTbold },
  choose: { marginBottom: 0, paddingHorizontal: 28 },
});
