/*
 * Draws one item of an order in one of two states, decided by whether it has an ICC. With one, the
 * card number and an info button are shown; without one, a scan button takes their place, disabled
 * when the item cannot be scanned. The component holds no state, so it changes over as soon as the
 * list passes a row with a card.
 */
import { Image, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { HeaderButton } from '@/components/page/HeaderButton';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { shownNumber } from '@/components/text/textFormatters';
import { style } from '@/components/theme/style';
import type { OrderSimRow } from '../model/handOut';

interface OrderCardProps {
  /**
   * The ICC may be empty despite the name of the prop, and that is what marks an item still
   * waiting for its card.
   */
  simCardWithICC: OrderSimRow;
  /**
   * Neither handler takes an argument: the list has bound the row already.
   */
  onScanPress: () => void;
  /**
   * Can be called only once there is an ICC, since the info button is not drawn before that.
   */
  onInfoPress: () => void;
  testID: string;
}

export function OrderCard({ simCardWithICC, onScanPress, onInfoPress, testID }: OrderCardProps) {
  const { phoneNumber, tariff, price, ICC, canScan } = simCardWithICC;
  // The heading doubles as the accessibility label of the whole group. It is also compared with
  // the tariff below: a tariff T at 300 gives "T, 300 ₽" under a phone number, but only "300 ₽"
  // when T is the heading itself. With a price of 0 in the second case nothing is left, and the
  // line is dropped.
  const name = shownNumber(phoneNumber);
  // An item without a number is named by its tariff already.
  const terms = [tariff !== name && tariff, price > 0 && `${price} ₽`].filter(Boolean).join(', ');
  return (
    <View accessibilityLabel={name} role="group" style={styles.card} testID={testID}>
      <View style={styles.line}>
        <TextStyled style={style.container} title>
          {name}
        </TextStyled>
        {ICC ? (
          <HeaderButton
            accessibilityLabel="Информация о SIM"
            icon={icons.InfoIcon}
            onPress={onInfoPress}
            reach={12}
            testID={testId(testID, 'InfoButton')}
          />
        ) : null}
      </View>
      {terms ? <TextStyled style={styles.terms}>{terms}</TextStyled> : null}
      {ICC ? (
        <View style={styles.line}>
          <Image source={icons.SimIcon} />
          <TextStyled style={style.container}>{`ICC ${ICC}`}</TextStyled>
        </View>
      ) : (
        <ButtonOneTap
          buttonStyle={styles.button}
          disabled={!canScan}
          onPress={onScanPress}
          testID={testId(testID, 'ScanButton')}
          title={canScan ? 'Сканировать SIM' : 'ESIM недоступна к выдачи'}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 10, backgroundColor: colors.lightGray4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  terms: { color: colors.darkGray },
  button: { alignSelf: 'stretch', marginTop: 4, marginBottom: 0, paddingHorizontal: 16 },
});
