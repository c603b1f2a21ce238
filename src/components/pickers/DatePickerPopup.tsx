import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '../buttons/ButtonOneTap';
import { Popup } from '../popups/Popup';
import { testId } from '../testId';
import { DateWheels } from './DateWheels';

interface DatePickerPopupProps {
  /** The day on which the wheels open; today when absent. */
  date?: Date;
  onSelectDate: (date: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  testID?: string;
}

/** Picks a day. A screen mounts one and lets it serve all its date fields. */
export function DatePickerPopup({ testID, ...choice }: DatePickerPopupProps) {
  return (
    <Popup accessibilityLabel="Дата" name={POPUP_NAMES.DATEPICKER} testID={testID}>
      <DayChoice {...choice} testID={testId(testID, 'Popup')} />
    </Popup>
  );
}

/** Drawn while the sheet is open only, so a day that was turned to is forgotten with it. */
function DayChoice({ date, onSelectDate, testID, ...bounds }: DatePickerPopupProps) {
  const dispatch = useAppDispatch();
  const [today] = useState(() => new Date());
  const [turned, setTurned] = useState<Date>();
  const chosen = turned ?? date ?? today;

  const select = () => {
    dispatch(hidePopupAction());
    onSelectDate(chosen);
    setTurned(undefined);
  };

  return (
    <View style={styles.body}>
      <DateWheels {...bounds} date={chosen} onTurn={setTurned} testID={testID} />
      <ButtonOneTap
        buttonStyle={styles.button}
        onPress={select}
        testID={testId(testID, 'ButtonOneTap')}
        title="Выбрать"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: 10, paddingBottom: 20 },
  button: { marginTop: 20, marginBottom: 0 },
});
