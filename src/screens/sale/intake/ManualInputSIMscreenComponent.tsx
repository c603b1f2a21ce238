/*
 * Draws the form for typing a card in: the tab switch, the fields of the open tab, the error texts
 * and the two buttons. Values, marks and the open tab come in as props, and changes go out through
 * the callbacks. The one thing it keeps itself is the sideways offset with which the fields slide
 * in after a change of tab.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { PHONE_FIELD_MASK } from '@/components/text/textFormatters';
import { SaleFrame } from '../shared/SaleFrame';
import { SWITCH_TIME, SwitchButton } from './SwitchButton';
import { TabSim, type TypedCard } from './typedCard';

const ID = 'ManualInputSIMscreen.ManualInputSIMscreenComponent';

/**
 * Each name is a key of `TypedCard`, so it picks the value, the mark and the argument of `onType`
 * alike. `as const` keeps the names literal; as plain strings they could not index those records.
 */
const FIELDS = {
  [TabSim.NumberAndPUK]: [
    { name: 'phoneNumber', title: 'Номер', mask: PHONE_FIELD_MASK },
    { name: 'PUKcode', title: 'PUK-код', mask: '[00000000]' },
  ],
  [TabSim.ICC]: [{ name: 'IccValue', title: 'ICC', mask: '[00000000000000000000]' }],
} as const;

interface ManualInputProps {
  tab: TabSim;
  typed: TypedCard;
  /**
   * Covers the fields of both tabs. The error texts follow these marks and not the open tab, so a
   * mark on a closed tab still shows its text.
   */
  wrong: Record<keyof TypedCard, boolean>;
  onTabChange: (tab: TabSim) => void;
  onType: (field: keyof TypedCard, digits: string) => void;
  onSubmit: () => void;
  onScanPress: () => void;
}

export function ManualInputSIMscreenComponent({
  tab,
  typed,
  wrong,
  onTabChange,
  onType,
  onSubmit,
  onScanPress,
}: ManualInputProps) {
  const { width } = useWindowDimensions();
  const offset = useSharedValue(0);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  const changeTab = (next: TabSim) => {
    // The switch reports a press on the open tab too; without this check the fields would slide in
    // again for nothing.
    if (next === tab) return;
    // Puts the new fields just off the screen. With a width of 390, ICC starts at -390 and comes
    // in from the left, while the other tab starts at 390 and comes from the right.
    offset.set(next === TabSim.ICC ? -width : width);
    // Has to follow the jump, since the animation starts from the current value. The other way
    // round, the plain assignment would cancel it and leave the fields out of sight.
    offset.set(withTiming(0, { duration: SWITCH_TIME }));
    onTabChange(next);
  };

  return (
    <SaleFrame
      headerTitle="Информация о SIM"
      mainTitle="Введи данные SIM-карты"
      step="intake"
      testID={ID}
    >
      <FormPage
        foot={
          <>
            <ButtonOneTap
              buttonStyle={styles.button}
              onPress={onSubmit}
              testID={testId(ID, 'SubmitButton')}
              title="Получить данные SIM"
            />
            <ButtonOneTap
              buttonStyle={styles.button}
              onPress={onScanPress}
              testID={testId(ID, 'ScanButton')}
              title="Сканировать SIM"
              type="secondary"
            />
          </>
        }
      >
        <SwitchButton
          leftTitle="Номер и PUK"
          onChange={changeTab}
          rightTitle="ICC"
          tab={tab}
          testID={testId(ID, 'SwitchButton')}
        />
        <Animated.View style={[styles.fields, sliding]}>
          {FIELDS[tab].map(({ name, title, mask }) => (
            <TextInputDynamic
              fieldTitle={title}
              isError={wrong[name]}
              key={name}
              mask={mask}
              onChangeText={(digits) => onType(name, digits)}
              testID={testId(ID, name)}
              value={typed[name]}
            />
          ))}
        </Animated.View>
        {(wrong.phoneNumber || wrong.PUKcode) && (
          <TextStyled style={styles.error}>Укажи номер и действительный PUK-код</TextStyled>
        )}
        {wrong.IccValue && <TextStyled style={styles.error}>Укажи действительный ICC</TextStyled>}
      </FormPage>
    </SaleFrame>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 16 },
  error: { marginTop: -6, fontSize: 13, color: colors.red },
  button: { marginBottom: 4 },
});
