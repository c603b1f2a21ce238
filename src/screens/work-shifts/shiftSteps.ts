import { getGeolocation } from '@/api/device/location';
import { wfmWorkShiftsApi } from '@/api/groups/wfmWorkShiftsApi';
import { latestOnly } from '@/api/latestOnly';
import { rememberWfmSession } from '@/api/wfmSession';
import { colors } from '@/app/config/colors';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { log } from '@/platform/log';
import {
  setCheckLocation,
  setIsProcessUpdateWorkActivity,
  setWorkShiftsRefreshing,
  workShiftsLoaded,
  workShiftsRequested,
} from './model/wfmSlice';
import { type Coordinates, factOf, type WorkShift, WorkTimeFactType } from './model/workShift';

/** The server takes a moment until its shifts show a fact that it has accepted. */
const SETTLING_TIME = 1000;

const { dispatch } = store;
const loads = latestOnly();
const checks = latestOnly();

/** A load that fails reads as no shifts. */
export async function fetchWorkShifts({ isRefresh }: { isRefresh: boolean }) {
  const lasts = rememberWfmSession();
  const isLatest = loads.begin();
  dispatch(workShiftsRequested());
  dispatch(setWorkShiftsRefreshing(isRefresh));
  const shifts = await wfmWorkShiftsApi.getWorkShifts(new Date().toISOString()).catch(() => null);
  if (lasts() && isLatest()) dispatch(workShiftsLoaded(shifts));
}

/** Asks whether the seller has to confirm the location; without an answer nobody has to. */
export async function checkLocationConfirm(workShiftId: string | number) {
  const lasts = rememberWfmSession();
  const isLatest = checks.begin();
  const check = await wfmWorkShiftsApi
    .checkLocationConfirm(workShiftId)
    .catch(() => ({ sessionId: '', buttonOn: false }));
  if (lasts() && isLatest()) dispatch(setCheckLocation(check));
}

/**
 * Sends something with the phone's position, and goes on if it was accepted. The buttons are locked
 * from the press on: finding the position may take longer than the sending.
 */
async function sendFromHere(
  send: (coordinates: Coordinates) => Promise<unknown>,
  goOn: () => void,
) {
  if (store.getState().wfm.isProcessUpdateWorkActivity) return;
  const lasts = rememberWfmSession();
  await underLoader(async () => {
    dispatch(setIsProcessUpdateWorkActivity(true));
    try {
      const position = await getGeolocation();
      if (!position || !lasts()) return;
      await send({
        employeeCoordinateLatitude: position.latitude,
        employeeCoordinateLongitude: position.longitude,
      });
      if (lasts()) goOn();
    } catch {
      // The client has told the seller what there is to tell.
      log.warn('A record of the work shift was not accepted');
    } finally {
      if (lasts()) dispatch(setIsProcessUpdateWorkActivity(false));
    }
  });
}

/** Begins or ends a shift. */
export const updateWorkTimeActivity = (kind: WorkTimeFactType, shift: WorkShift) =>
  sendFromHere(
    async (coordinates) => {
      await wfmWorkShiftsApi.updateWorkTimeActivity(factOf(kind, shift, coordinates, new Date()));
      await new Promise((resolve) => setTimeout(resolve, SETTLING_TIME));
    },
    () => {
      fetchWorkShifts({ isRefresh: true });
      if (kind !== WorkTimeFactType.EndShift) return;
      const notice = { errorMessage: 'Смена завершена', errorMessageColor: colors.skyBlue };
      dispatch(showErrorMessageAction(notice));
    },
  );

/** Answers the location check that is open. */
export const sendEmployeeCoordinates = () =>
  sendFromHere(
    (coordinates) =>
      wfmWorkShiftsApi.sendEmployeeCoordinates({
        sessionId: store.getState().wfm.sessionId,
        ...coordinates,
      }),
    () => fetchWorkShifts({ isRefresh: false }),
  );
