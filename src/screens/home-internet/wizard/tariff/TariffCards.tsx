/*
 * Draws two kinds of tariff card on the same base: one shows a tariff with an icon for its
 * availability, the other can be chosen and shows its costs. Both pass the title and description
 * to `Words`, and neither holds state, so the parent decides which card is active.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { colors } from '@/components/theme';

/**
 * The part that both cards share. Each card takes `testID` for its outer element and spreads the
 * rest into `Words`.
 */
interface TariffWords {
  title?: string;
  description?: string;
  testID?: string;
}

/**
 * An empty description gives `null`, so the card gets no blank line and no extra gap.
 */
const Words = ({ title, description }: TariffWords) => (
  <>
    <TextStyled title>{title}</TextStyled>
    {description ? <TextStyled>{description}</TextStyled> : null}
  </>
);

/** The client's tariff, and whether home internet goes with it. */
export const TariffCard = ({ isOk = true, testID, ...words }: TariffWords & { isOk?: boolean }) => (
  <View style={styles.card} testID={testID}>
    <Words {...words} />
    <Image
      accessibilityLabel={isOk ? 'Подключение доступно' : 'Подключение недоступно'}
      source={isOk ? icons.ConfirmIcon : icons.ExclamationIcon}
      style={styles.verdict}
    />
  </View>
);

interface ChooseTariffCardProps extends TariffWords {
  /**
   * Undefined is shown as a dash, while 0 is a real amount and reads as "0 ₽/мес.".
   */
  price?: number;
  changeCost?: number;
  /**
   * Sets both the background and the checked state that a screen reader announces for the radio
   * role.
   */
  active: boolean;
  onPress: () => void;
}

export const ChooseTariffCard = ({
  price,
  changeCost,
  active,
  onPress,
  testID,
  ...words
}: ChooseTariffCardProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={active}
    onPress={onPress}
    style={[styles.card, active && styles.active]}
    testID={testID}
  >
    <Words {...words} />
    <View style={styles.costs}>
      <Cost amount={price} label="Абонентская плата" unit=" ₽/мес." />
      <Cost amount={changeCost} label="Стоимость перехода" unit=" ₽" />
    </View>
  </Pressable>
);

/** A cost that is not known must not read as free. */
const Cost = ({ label, amount, unit }: { label: string; amount?: number; unit: string }) => (
  <View style={styles.cost}>
    <TextStyled style={styles.label}>{label}</TextStyled>
    <TextStyled>{amount === undefined ? '—' : `${amount}${unit}`}</TextStyled>
  </View>
);

/**
 * `active` stands after `card` in the style list, so its background replaces the grey one.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 10, backgroundColor: colors.lightGray3 },
  active: { backgroundColor: colors.lightBlue },
  verdict: { alignSelf: 'flex-end' },
  costs: { flexDirection: 'row', gap: 8, marginTop: 4 },
  cost: { flex: 1, gap: 2 },
  label: { fontSize: 12, color: colors.darkGray },
});
