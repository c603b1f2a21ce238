/*
 * Offers days and hours for the installer's visit, reserves the chosen pair and then sends the
 * finished order. Slots and the reservation live in the store, while the chosen day and interval
 * are local and the choice of an interval is also copied into the order. Choosing a day comes
 * first, because the intervals are taken from its slot. Both Next and Skip end in `send`.
 */
import { useState } from 'react';
import { canSendNow } from '@/api/device/canSendNow';
import { useSingleStep } from '@/api/singleStep';
import { SellerPermissions } from '@/api/tokenClaims';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useQuestionBeforeBack } from '@/app/navigation/useQuestionBeforeBack';
import type { VisitInterval } from '../../model/answers';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import { isVisitFixed } from '../../store/rules/visit';
import { useOnOpening } from '../frame/useOnOpening';
import { checkIsAccept, sellerMay } from '../order';
import { useGoOnForGood } from '../routes';
import { TimeslotsScreenComponent } from './TimeslotsScreenComponent';
import { daysOf, getReserveTimeslotParams, getTimeslotsParams, type VisitDay } from './visit';

/** The installer's visit, and the save that sends the order for good. */
export function TimeslotsScreen() {
  useQuestionBeforeBack(POPUP_NAMES.CANCEL_PELORIN_SELLING);
  const order = usePelorinContext();
  const goOnForGood = useGoOnForGood();
  const sending = useSingleStep();
  const { get: slots, reserve } = usePelorinState(({ timeslots }) => timeslots);
  const isFixed = usePelorinState(isVisitFixed);
  const [day, setDay] = useState<VisitDay>();
  const [interval, setChosenInterval] = useState<VisitInterval>();
  // Empty while the slots load, when none came, and when no date could be read.
  const days = daysOf(slots.data ?? []);

  // Asks only when slots are neither there nor on their way, so reopening the screen does not
  // repeat a running request.
  useOnOpening(() => {
    if (slots.data || slots.isLoading) return;
    order.getTimeslots(getTimeslotsParams(order.getState().orderState));
  });

  // Intervals belong to one day, so another day drops the chosen interval here, in the order and
  // in the context. The same day pressed again keeps it.
  const chooseDay = (next: VisitDay) => {
    if (next.id === day?.id) return;
    setDay(next);
    if (!interval) return;
    setChosenInterval(undefined);
    order.changeMainFormState({ TimeSlotDate: null, TimeSlotTime: null });
    order.changeContextState({ selectedTimeslotData: null });
  };

  const chooseInterval = (next: VisitInterval) => {
    setChosenInterval(next);
    const selectedTimeslotData = { TimeSlotDate: day?.id, TimeSlotTime: next.Id };
    order.changeMainFormState(selectedTimeslotData);
    order.changeContextState({ selectedTimeslotData });
  };

  // Needs both choices; the order is read at the moment of the press.
  const reserveVisit = () => {
    if (!day || !interval) return;
    order.reserveTimeslot(
      getReserveTimeslotParams(order.getState().orderState, day.slot, interval),
    );
  };

  // If sending is not possible now, the screen stays and nothing changes. The order is read after
  // both awaits, so changes made during them are included. Acceptance needs the seller's
  // permission as well as a fitting order.
  const send = async () => {
    if (!(await canSendNow())) return;
    const mayAccept = await sellerMay(SellerPermissions.VERIFICATIONS);
    const { orderState } = order.getState();
    const isAccept = mayAccept && checkIsAccept(orderState);
    order.performOrder({ ...orderState, IsDraft: false, isAccept });
    goOnForGood('PelorinSuccess');
  };

  // With no days Next takes the place of Reserve, so the order can go without a visit. With days,
  // Next appears once the visit is fixed and the request has ended. The alert needs an explicit
  // `false`; an undefined value shows none.
  return (
    <TimeslotsScreenComponent
      dateOptions={days}
      intervalOptions={day?.slot.Intervals ?? []}
      isFixed={isFixed}
      isNextButtonEnabled={days.length === 0 || (isFixed && !reserve.isLoading)}
      isReserveDisabled={!interval}
      isReserveLoading={reserve.isLoading}
      isShowAlert={day?.slot.IsTimeSlotReserveCRM === false}
      isTimeslotsLoading={slots.isLoading}
      onNextButtonPress={() => sending.run(send)}
      onReserveTimeslot={reserveVisit}
      onSkipPress={() => sending.run(send)}
      selectedDate={day}
      selectedInterval={interval}
      setSelectedDate={chooseDay}
      setSelectedInterval={chooseInterval}
    />
  );
}
