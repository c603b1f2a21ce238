/*
 * Lets a day and a time slot be picked for the visit and writes them into the order as its two
 * wish times. Day and slot stay in this screen until the button is pressed; then they are
 * combined, saved, and reported after the move to the confirmation.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { colors } from '@/components/theme';
import { DateSlots } from '@/screens/home-internet/shared/DateSlots';
import { Chips } from '../frame/Chips';
import { trackVsm, VsmAnalyticsSteps } from '../frame/steps';
import { VsmStepFrame } from '../frame/VsmStepFrame';
import { useVsmNavigation } from '../routes';
import { useVsmContext } from '../VsmContext';
import { dayAfter, offeredDays, type TimeSlot, timeSlotsInit, wishOf } from './visitTimes';

const ID = 'VsmVisitDateScreen';
const STEP = VsmAnalyticsSteps.Step5;

/** When the partner's installer may come. */
export function VsmVisitDateScreen() {
  const navigation = useVsmNavigation();
  const { setVsmData } = useVsmContext();
  // Taken once, so that the strip of days and the day selected at first rest on the same moment,
  // even if the screen is open past midnight.
  const [openedAt] = useState(() => new Date());
  const [day, setDay] = useState(() => dayAfter(openedAt, 1));
  // Day and slot both start with a value, so the button can be pressed at once.
  const [slot, setSlot] = useState<TimeSlot>(timeSlotsInit[0]);

  const goOn = () => {
    // Combined once, so the order and the analytics get the same texts. The slot's hours are
    // written as they stand: 9:00 to 12:00 on 5 March 2024 begins at '2024-03-05T09:00:00.000Z'.
    const wish = wishOf(day, slot);
    // Replaces the two wish times alone and keeps what the earlier steps filled in.
    setVsmData((order) => ({ ...order, ...wish }));
    navigation.navigate('VsmConfirmApplication');
    trackVsm(STEP, 'continue');
    trackVsm(STEP, 'selected_time', `${wish.wishDateTimeBegin} - ${wish.wishDateTimeVisitEnd}`);
    const delta = day.date.getDate() - new Date().getDate();
    trackVsm(STEP, 'current_date_and_selected_delta', String(delta));
  };

  return (
    <VsmStepFrame
      headerTitle="Визит мастера"
      mainTitle="Спроси у клиента, когда будет удобно встретить мастера"
      step={STEP}
      testID={ID}
    >
      <FormPage
        foot={<ButtonOneTap onPress={goOn} testID={testId(ID, 'Next')} title="Продолжить" />}
      >
        <DateSlots
          dateOptions={offeredDays(openedAt)}
          selectedDate={day}
          setSelectedDate={setDay}
          testID={testId(ID, 'DateSlots')}
        />
        <Chips
          chips={timeSlotsInit.map((one) => ({
            title: `${one.startTime} - ${one.endTime}`,
            selected: one.startTime === slot.startTime,
            // Tapping the selected slot leaves it selected, so there is no state without one.
            onPress: () => setSlot(one),
          }))}
          testID={testId(ID, 'TimeSlots')}
        />
        <TextStyled style={styles.note}>
          Дату и время визита мастера можно изменить, когда позвонит оператор Весмара.
        </TextStyled>
      </FormPage>
    </VsmStepFrame>
  );
}

const styles = StyleSheet.create({ note: { color: colors.gray } });
