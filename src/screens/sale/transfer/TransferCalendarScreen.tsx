/*
 * Lets the seller move the transfer to another day and hour. The screen opens with the saved slot,
 * or the earliest one, and loads the hours of its day; each press in the calendar loads another
 * day. Two states carry the result: the day on view with its hours, and the day whose request
 * failed, which can be repeated by a button or by the return of the connection. Saving writes the
 * day on view to the transfer record and goes back.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { useLatestOnly } from '@/api/latestOnly';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { hideErrorMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { AvailableTransferDate } from './AvailableTransferDate';
import { CalendarComponent } from './CalendarComponent';
import { chosenSlot, dayOf, hourShift, lastDayToChoose, timeOf, timesOf } from './portingTime';
import { trackTime } from './trackTime';
import { useMnpInfo } from './useMnpInfo';

const ID = 'TransferCalendarScreen';

/** Day and hours come together: what is saved is what is shown, whichever day was pressed last. */
interface ShownDay {
  selectedDate: string;
  availableTimeSlots: string[];
  chosenTime?: string;
}

/** Lets the client choose another day and hour for the transfer. */
export function TransferCalendarScreen() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const { earliestDate } = useSellerParams<'MnpTransferCalendarScreen'>();
  // Until a date has been saved, the earliest one stands in for it, both in the calendar and for
  // the first request.
  const { portingNumber = '', portingDate = earliestDate, addMnpInfo } = useMnpInfo();
  const requests = useLatestOnly();
  /** None while no answer can be shown. */
  const [shown, setShown] = useState<ShownDay>();
  // Keeps the hour along with the day, so that a repeated request prefers the same hour as the one
  // that failed.
  const [failedDay, setFailedDay] = useState<{ day: string; savedTime?: string }>();

  // Loads the hours of a day. A press in the calendar gives no savedTime, so the first free hour
  // is chosen then.
  const loadDay = async (day: string, savedTime?: string) => {
    const isLatest = requests.begin();
    // The message on view belongs to the failed request that is now being replaced.
    if (failedDay) dispatch(hideErrorMessageAction());
    setFailedDay(undefined);
    // Hours name their day and may stay; "unavailable" names none, and would be read of this one.
    if (shown?.availableTimeSlots.length === 0) setShown(undefined);
    const answer = await apiCatalogue.simcard
      .getAvailableMnpTimeslotsOnDate(day, portingNumber, hourShift())
      // The request layer has told the seller.
      .catch(() => undefined);
    // When two days are pressed quickly, the answer for the first may come last; it is dropped,
    // whether it brought hours or failed.
    if (!isLatest()) return;
    // The hours of an earlier day stay on view after a failure. The retry button is then not
    // drawn, but the return of the connection still repeats the request.
    if (!answer) return setFailedDay({ day, savedTime });
    const times = timesOf(answer.resultBody ?? []);
    // With "10:00" and "14:00" free, a saved "14:00" stays chosen; if it has been taken, "10:00"
    // is chosen instead. An empty list leaves no hour.
    const chosenTime = times.find((time) => time === savedTime) ?? times[0];
    setShown({ selectedDate: day, availableTimeSlots: times, chosenTime });
    if (times.length === 0) trackTime('no_timeslots');
  };

  // An effect event reads the current values without being a dependency, so the effect loads once,
  // when the screen opens. Saving a date does not start it again.
  const loadSavedDay = useEffectEvent(() => loadDay(dayOf(portingDate), timeOf(portingDate)));
  useEffect(() => {
    loadSavedDay();
  }, []);
  // Does nothing unless a request has failed, so a connection that comes back at another time
  // loads nothing.
  const repeat = () => failedDay && loadDay(failedDay.day, failedDay.savedTime);
  useConnectionReturn(repeat);

  // Without a failed day, repeat has nothing to load, so a returning connection can't replace the
  // hours from which one was just taken.
  const chooseTime = (chosenTime: string) => {
    // Who takes an hour of the day that is shown has settled for that day.
    setFailedDay(undefined);
    setShown(shown && { ...shown, chosenTime });
    trackTime('select_time');
  };

  const save = () => {
    trackTime('save');
    if (!shown?.chosenTime) return dispatch(showErrorMessageAction('Выбери время'));
    // Both parts come from the day on view, not from the calendar's mark. If the 5th is shown and
    // the request for the 6th failed, the 6th is marked but the 5th is saved.
    addMnpInfo({ portingDate: chosenSlot(shown.selectedDate, shown.chosenTime) });
    navigation.goBack();
  };

  // Below the calendar there are three cases: a shown day, the loader while there is neither a day
  // nor a failure, and the retry button when there is just a failure. While another day loads,
  // earlier hours stay and no loader appears. The save button needs at least one free hour.
  return (
    <ScreenWrapper
      backButton
      backButtonAction={() => {
        navigation.goBack();
        trackTime('cancel');
      }}
      headerTitle="Выбор даты переноса номера"
      isShowRightButton={false}
      testID={ID}
    >
      <FormPage
        foot={
          <>
            {shown && shown.availableTimeSlots.length > 0 && (
              <ButtonOneTap
                buttonStyle={styles.button}
                onPress={save}
                testID={testId(ID, 'SaveButton')}
                title="Сохранить дату переноса"
              />
            )}
            <ButtonOneTap
              buttonStyle={styles.button}
              onPress={navigation.goBack}
              testID={testId(ID, 'CancelButton')}
              title="Отменить"
              type="secondary"
            />
          </>
        }
      >
        <CalendarComponent
          initialDate={dayOf(portingDate)}
          maxDate={lastDayToChoose(earliestDate)}
          minDate={dayOf(earliestDate)}
          onDayPress={loadDay}
          testID={testId(ID, 'CalendarComponent')}
        />
        <SeparatorLine />
        {shown && (
          <AvailableTransferDate
            {...shown}
            onChoose={chooseTime}
            testID={testId(ID, 'AvailableTransferDate')}
          />
        )}
        <Loader showLoader={!shown && !failedDay} />
        {!shown && failedDay && (
          <ButtonOneTap onPress={repeat} testID={testId(ID, 'RetryButton')} title="Повторить" />
        )}
      </FormPage>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ button: { marginBottom: 4 } });
