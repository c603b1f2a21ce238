import {
  flag,
  list,
  nullable,
  number,
  orElse,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';

export const workShiftColleague = record({
  personId: textOrNumber,
  name: text,
  roleList: orElse(list(record({ roleName: text, workShiftActivityName: text })), []),
});

export type WorkShiftColleague = Read<typeof workShiftColleague>;

/** Times are ISO texts in UTC; a time zone is the minutes by which the office is ahead of that. */
const workShift = record({
  workShiftId: nullable(textOrNumber),
  partnerId: nullable(textOrNumber),
  employeeId: textOrNumber,
  employeeName: text,
  officeId: nullable(textOrNumber),
  dateTimeFrom: text,
  dateTimeFromPlan: nullable(text),
  dateTimeToPlan: nullable(text),
  timeZone: orElse(number, 0),
  timeZonePlan: number,
  /** Only planned: the seller has not begun it. */
  isCurrentWorkShiftsPlan: flag,
  /** The server is reviewing the seller's location. */
  checkStatus: flag,
  workShiftActivityName: text,
  address: record({ city: text, cityType: text, street: text, streetType: text, house: text }),
  giPlan: textOrNumber,
  traffic: textOrNumber,
  workShiftColleagues: orElse(list(workShiftColleague), []),
});

export type WorkShift = Read<typeof workShift>;

export const workShiftsDashboard = record({ current: workShift, next: workShift });

export type WorkShiftsDashboard = Read<typeof workShiftsDashboard>;

export const locationConfirmAnswer = record({
  sessionId: orElse(text, ''),
  /** The server asks the seller to confirm the location now. */
  buttonOn: orElse(flag, false),
});

export type LocationConfirmAnswer = Read<typeof locationConfirmAnswer>;

export const WorkTimeFactType = { StartShift: 1, EndShift: 2 } as const;

export type WorkTimeFactType = (typeof WorkTimeFactType)[keyof typeof WorkTimeFactType];

export interface Coordinates {
  employeeCoordinateLatitude: number;
  employeeCoordinateLongitude: number;
}

export interface EmployeeCoordinates extends Coordinates {
  sessionId: string;
}

/** The offset of the plan; the server writes 0 for one that it doesn't have. */
export const planOffsetOf = (shift: WorkShift) => shift.timeZonePlan || shift.timeZone;

/** The record that a shift was begun or ended, here and now. */
export const factOf = (
  kind: WorkTimeFactType,
  shift: WorkShift,
  coordinates: Coordinates,
  now: Date,
) => ({
  FactTypeId: kind,
  PartnerId: shift.partnerId,
  EmployeeId: shift.employeeId || 0,
  EmployeeName: shift.employeeName ?? '',
  WorkShiftId: shift.workShiftId,
  OfficeId: shift.officeId,
  WorkShiftDateTimeFrom: shift.dateTimeFromPlan,
  WorkShiftDateTimeTo: shift.dateTimeToPlan,
  WorkShiftTimezone: shift.timeZone,
  DateTime: now.toISOString(),
  Timezone: planOffsetOf(shift),
  ...coordinates,
});

export type WorkTimeActivityFact = ReturnType<typeof factOf>;
