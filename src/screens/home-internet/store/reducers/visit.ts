/*
 * Keeps the visit's timeslots: the list on offer, the reservation and its deletion, each with its
 * own part of `timeslots`. A reservation puts its ids into the order and sets
 * `autoActions.reserveTimeslot` to `NeedAction`; the flag is cleared once the order's timeslot has
 * been modified. A deletion empties the order's slot fields.
 */
import { servicesMessageTypes } from '../../model/serviceResponse';
import { families } from '../families';
import { isVisitFixed, restoreVisit } from '../rules/visit';
import { initialState } from '../state';
import { keepingWithFlags, onRequest, together } from './makers';

export const visitReducers = {
  getTimeslotsReducer: onRequest(families.getTimeslots, {
    start({ timeslots }) {
      timeslots.get.isLoading = true;
      timeslots.get.isError = false;
    },
    success(state, { outcome, data, message }) {
      const { timeslots, orderState } = state;
      // `onRequest` brings warnings here too, and the type keeps them apart from plain successes.
      const type = servicesMessageTypes[outcome === 'warning' ? 'warning' : 'success'];
      timeslots.get = { isLoading: false, isError: false, data, type, message };
      timeslots.delete = initialState.timeslots.delete;
      // Runs on an answer with data, and only while the visit isn't fixed; a fixed visit keeps its
      // slot fields whatever the new list holds.
      if (data && !isVisitFixed(state)) Object.assign(orderState, restoreVisit(orderState, data));
    },
    failed({ timeslots }, { outcome, message }) {
      timeslots.get = {
        isLoading: false,
        isError: true,
        data: null,
        type: servicesMessageTypes.error,
        message: outcome === 'error' ? message : 'Ошибка получения таймслота.',
      };
    },
  }),

  reserveTimeslotReducer: onRequest(families.reserveTimeslot, {
    start({ timeslots }) {
      timeslots.reserve.isLoading = true;
      // The result of an earlier deletion no longer applies once a new slot is being reserved.
      timeslots.delete.data = null;
    },
    success({ timeslots, orderState, autoActions }, { data, message }) {
      timeslots.reserve = { isLoading: false, data, message };
      // Without data all three ids become undefined, so none is left from an earlier reservation.
      orderState.TimeSlotId = data?.TimeSlotId;
      orderState.VsmTimeSlotId = data?.VsmTimeSlotId;
      orderState.VsmOrderNum = data?.VsmOrderNum;
      autoActions.reserveTimeslot = 'NeedAction';
    },
    failed({ timeslots }) {
      // Resets the request's state only; the slot ids in the order aren't touched.
      timeslots.reserve = initialState.timeslots.reserve;
    },
  }),

  modifyOrderTimeslotReducer: families.modifyOrderTimeslot.success.on(({ autoActions }) => {
    autoActions.reserveTimeslot = undefined;
  }),

  deleteTimeslotReducer: together(
    keepingWithFlags(families.deleteTimeslot, (state) => state.timeslots.delete),
    families.deleteTimeslot.success.on(({ orderState }) => {
      // Runs on success alone, after the flags are set by the reducer above; a deletion that
      // failed leaves the order's slot as it was.
      orderState.TimeSlotId = null;
      orderState.TimeSlotDate = null;
      orderState.TimeSlotTime = null;
      orderState.Duration = null;
      orderState.TimeSlotComment = null;
      orderState.VsmTimeSlotId = null;
    }),
  ),
};
