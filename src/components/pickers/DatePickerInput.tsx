/*
 * Draws a date field in one of two forms: a masked text input with a calendar button over it, or a
 * single pressable box. Whether `onDateManualChanged` is given decides the form, and with it the
 * type of `date`: text for the first, a `Date` for the second. In both, a press on the calendar
 * asks the store for the date picker and then tells the screen. No date is kept here, so a chosen
 * day shows once the screen passes it back as `date`.
 */
import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/app/config/colors';
import { writeDate } from '@/app/config/dateTexts';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { FloatingTitle } from '../fields/FloatingTitle';
import { fieldLabel } from '../fields/fieldLabel';
import { DATE_MASK } from '../fields/inputText';
import { TextInputDynamic } from '../fields/TextInputDynamic';
import { icons } from '../pictures/icons';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';

interface DateFieldProps {
  name: string;
  /** Whether the calendar opens the date picker, which the screen mounts. */
  showPopup?: boolean;
  /** Tells the screen for which of its dates the picker opens. */
  onPress?: () => void;
  isError?: boolean;
  testID?: string;
}

interface PickedDateProps extends DateFieldProps {
  date?: Date;
  /**
   * Declared as absent so that the union can be told apart by this one prop; a check of it narrows
   * `date` as well.
   */
  onDateManualChanged?: undefined;
  style?: StyleProp<ViewStyle>;
  dateStyle?: StyleProp<TextStyle>;
}

interface TypedDateProps extends DateFieldProps {
  /** The text typed so far. */
  date?: string;
  onDateManualChanged: (date: string) => void;
  onFocus?: TextInputProps['onFocus'];
}

/** A date that is typed, when the screen listens to that, or else chosen in the date picker. */
export function DatePickerInput(props: PickedDateProps | TypedDateProps) {
  // The two forms are different components, so a handler that comes or goes between drawings
  // mounts the field anew.
  return props.onDateManualChanged ? <TypedDate {...props} /> : <PickedDate {...props} />;
}

/**
 * Without `showPopup` the popup opens; an explicit `false` holds it back, while `onPress` is
 * called either way. The dispatch comes first, so the handler already finds the popup in the
 * store.
 */
function useCalendar({ showPopup = true, onPress }: DateFieldProps) {
  const dispatch = useAppDispatch();
  return () => {
    if (showPopup) dispatch(showPopupAction({ name: POPUP_NAMES.DATEPICKER }));
    onPress?.();
  };
}

function TypedDate(props: TypedDateProps) {
  const { name, date, onDateManualChanged, onFocus, isError, testID } = props;
  const openCalendar = useCalendar(props);
  return (
    <View>
      <TextInputDynamic
        fieldTitle={name}
        isError={isError}
        keyboardType="number-pad"
        mask={DATE_MASK}
        onChangeText={onDateManualChanged}
        onFocus={onFocus}
        placeholder="01.01.2000"
        testID={testId(testID, 'TextInputDynamic')}
        textContentType="oneTimeCode"
        textInputStyle={{ color: colors.black }}
        value={date}
      />
      <Pressable
        accessibilityLabel={`${name}, календарь`}
        accessibilityRole="button"
        hitSlop={16}
        onPress={openCalendar}
        style={styles.calendar}
        testID={testId(testID, 'Pressable')}
      >
        <Image source={icons.CalendarIcon} />
      </Pressable>
    </View>
  );
}

function PickedDate(props: PickedDateProps) {
  const { name, date, isError, style, dateStyle, testID } = props;
  const openCalendar = useCalendar(props);
  // Stays undefined without a date, which leaves the box empty while the title rests in it. The
  // fifth of March 2024 gives "05.03.2024".
  const text = date && writeDate(date, 'dd.MM.yyyy');
  return (
    <Pressable
      accessibilityLabel={fieldLabel(name, text, isError)}
      accessibilityRole="button"
      onPress={openCalendar}
      style={[styles.box, isError && styles.error, style]}
      testID={testID}
    >
      <FloatingTitle isResting={!date} testID={testId(testID, 'TextStyled')}>
        {name}
      </FloatingTitle>
      <TextStyled style={[styles.date, dateStyle]} testID={testId(testID, 'Date')}>
        {text}
      </TextStyled>
      <Image source={icons.CalendarIcon} style={[styles.calendar, styles.insideBorder]} />
    </Pressable>
  );
}

/**
 * Absolute offsets count from inside a border, so 15 plus the box's border of 1 puts the picked
 * field's icon 16 from the right edge, as in the typed field.
 */
const styles = StyleSheet.create({
  box: {
    height: 60,
    justifyContent: 'center',
    paddingLeft: 15,
    // The calendar's room.
    paddingRight: 43,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.verySlightBlue,
  },
  error: { borderColor: colors.red },
  date: { marginTop: 15 },
  // Below the title, which on a narrow phone may run to the field's edge.
  calendar: { position: 'absolute', right: 16, bottom: 10 },
  insideBorder: { right: 15, bottom: 15 },
});
