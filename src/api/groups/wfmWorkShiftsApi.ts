/*
 * Reads a seller's shifts and reports activity and position to the workforce services. Reads go
 * through getQuietly, which checks the answer against a shape, while the writes hand the result of
 * fetchWithSSL straight to the caller.
 */
import type { Shape } from '@/platform/shapes';
import {
  type EmployeeCoordinates,
  locationConfirmAnswer,
  type WorkTimeActivityFact,
  workShiftsDashboard,
} from '@/screens/work-shifts/model/workShift';
import { fetchWithSSL } from '../wfmRequest';
import { path, readAs } from './calls';

const WfmServices = {
  WorkShiftsFactService: 'wfmworkshiftsfactservice',
  WorkTimeActivityFactService: 'wfmworktimeactivityfactservice',
  LocationVerificationService: 'wfmlocationverificationservice',
} as const;

const SHIFTS = `/${WfmServices.WorkShiftsFactService}/api/v1/EmployeeDashboard/WorkShifts`;
const FACTS = `/${WfmServices.WorkTimeActivityFactService}/api/v1/WorkTimeActivityFacts`;
const CHECKS = `/${WfmServices.LocationVerificationService}/api/v1/RegistrationFacts`;

/**
 * The last argument stands where wfmAuth passes its showError, so false keeps these reads from
 * asking for an error message; the writes below leave it out.
 */
const getQuietly = async <Answer>(shape: Shape<Answer>, address: string) =>
  readAs(shape, await fetchWithSSL(address, { method: 'GET' }, false, false), address);

/** The seller's shifts, and where the seller is during them. */
export const wfmWorkShiftsApi = {
  // The date goes into the query as it stands, so the caller must pass one that already fits a
  // URL.
  getWorkShifts: (dateTime: string) =>
    getQuietly(workShiftsDashboard, `${SHIFTS}?dateTime=${dateTime}`),
  updateWorkTimeActivity: (fact: WorkTimeActivityFact) =>
    fetchWithSSL(FACTS, { method: 'POST', body: JSON.stringify(fact) }),
  // CHECKS is joined outside the template, so path gets just the id as a value to fill in.
  checkLocationConfirm: (workShiftId: string | number) =>
    getQuietly(
      locationConfirmAnswer,
      CHECKS + path`/WorkShift/LocationConfirm/Button/${workShiftId}`,
    ),
  sendEmployeeCoordinates: (coordinates: EmployeeCoordinates) =>
    fetchWithSSL(CHECKS, { method: 'PUT', body: JSON.stringify(coordinates), timeout: 40000 }),
};
