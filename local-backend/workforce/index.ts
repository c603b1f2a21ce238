/*
 * Answers the calls about a seller's work shifts: which is current and which is next, the
 * beginning and end of one, and the checks of the location. Each call passes `signedIn` first,
 * which turns the bearer token into a seller, and the handlers look only among the shifts of that
 * seller. They change the shift objects in place, so later calls see what earlier ones did. A
 * shift has to be begun before it can be ended, and ending it closes its open check.
 */
import { call } from '../core/call';
import { bearerToken, expectHeader, expectNoHeader } from '../core/headers';
import type { Service } from '../core/service';
import { number, oneOf, record, text, textLike, WrongRequest } from '../core/shapes';
import { MINUTE } from '../core/time';
import { now, type World } from '../core/world';
import { type Seller, SHIFT_RIGHT, sellerSessions } from '../people/sellers';
import { currentAndNext, type Shift, shiftAsTold, shiftsOf } from './shifts';

const START = 1;
const END = 2;
const REVIEW_TIME = 2 * MINUTE;
const TIME_BETWEEN_CHECKS = 10 * MINUTE;

function signedIn(headers: Headers, world: World) {
  expectHeader(headers, 'Content-Type', /^application\/json/);
  expectNoHeader(headers, 'Version', 'deviceId');
  const found = sellerSessions.find(world, bearerToken(headers));
  // A token that is unknown, one that has expired and one whose session was ended all get the same
  // 401.
  if (!found || found.isExpired || found.session.end) {
    throw new WrongRequest('Authorization: the token is not good', 401);
  }
  return found.session.owner;
}

/**
 * The "Z" is required so that `Date.parse` reads the time as UTC, whatever the zone of the
 * machine.
 */
const moment = textLike(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/, 'a time in UTC with "Z"');

const coordinates = { employeeCoordinateLatitude: number, employeeCoordinateLongitude: number };

const fact = record({
  FactTypeId: oneOf(START, END),
  PartnerId: number,
  EmployeeId: number,
  EmployeeName: text,
  WorkShiftId: number,
  OfficeId: number,
  WorkShiftDateTimeFrom: text,
  WorkShiftDateTimeTo: text,
  WorkShiftTimezone: number,
  DateTime: moment,
  Timezone: number,
  ...coordinates,
});

/**
 * The search covers only the seller's own shifts, so the id of somebody else's gets the same 404
 * as one that doesn't exist.
 */
function ownShift(world: World, seller: Seller, id: number) {
  const shift = shiftsOf(world, seller).find((one) => one.id === id);
  if (!shift) throw new WrongRequest('the seller has no such shift', 404);
  return shift;
}

/** A fact repeats its shift as that was told. */
function expectFactOf(told: ReturnType<typeof shiftAsTold>, sent: ReturnType<typeof fact>) {
  // `WorkShiftId` is left out because the shift was found by it. A planned zone of 0 counts as
  // none: the Kamchatka office has `timeZonePlan` 0 and `timeZone` 720, so the fact must say 720.
  const repeated = {
    PartnerId: told.partnerId,
    EmployeeId: told.employeeId,
    EmployeeName: told.employeeName,
    OfficeId: told.officeId,
    WorkShiftDateTimeFrom: told.dateTimeFromPlan,
    WorkShiftDateTimeTo: told.dateTimeToPlan,
    WorkShiftTimezone: told.timeZone,
    Timezone: told.timeZonePlan || told.timeZone,
  };
  const given = new Map(Object.entries(sent));
  // Values are compared strictly and in the order above, and the refusal names just the first that
  // differs.
  const [wrong] = Object.entries(repeated).find(([name, value]) => given.get(name) !== value) ?? [];
  if (wrong) throw new WrongRequest(`body.${wrong}: it is not that of the shift`);
}

/** Each check has its own name, so that none can be answered twice. */
const openCheckOf = (world: World, { id, checkDueAt, endedAt }: Shift) =>
  checkDueAt && checkDueAt <= now(world) && !endedAt ? `${id}-${checkDueAt}` : undefined;

const calls = [
  call(
    'GET /wfmworkshiftsfactservice/api/v1/EmployeeDashboard/WorkShifts',
    signedIn,
    { query: record({ dateTime: moment }) },
    ({ query, caller, world }) => {
      // The time comes from the request, while the checks of the location go by the clock of the
      // world.
      const { current, next } = currentAndNext(world, caller, Date.parse(query.dateTime));
      const told = (shift?: Shift) => (shift ? shiftAsTold(world, caller, shift) : null);
      return { current: told(current), next: told(next) };
    },
  ),

  call(
    'POST /wfmworktimeactivityfactservice/api/v1/WorkTimeActivityFacts',
    signedIn,
    { body: fact },
    ({ body, caller, world }) => {
      const shift = ownShift(world, caller, body.WorkShiftId);
      // The whole fact is checked before anything is written, so a refused one leaves the shift as
      // it was.
      expectFactOf(shiftAsTold(world, caller, shift), body);
      if (body.FactTypeId === START) {
        if (shift.begunAt) throw new WrongRequest('the shift has been begun already', 409);
        shift.begunAt = Date.parse(body.DateTime);
      } else {
        // Only the end needs this right; a seller without it can still begin a shift. The right is
        // checked before the state, so such a seller gets 403 even for a shift that isn't running.
        if (!caller.role.includes(SHIFT_RIGHT)) throw new WrongRequest('no right to end it', 403);
        if (!shift.begunAt || shift.endedAt) throw new WrongRequest('it is not running', 409);
        shift.endedAt = Date.parse(body.DateTime);
      }
      return { workShiftId: shift.id };
    },
  ),

  call(
    'GET /wfmlocationverificationservice/api/v1/RegistrationFacts/WorkShift/LocationConfirm/Button/:id',
    signedIn,
    {},
    ({ path, caller, world }) => {
      // An id that isn't a number becomes NaN, which equals no id, and so ends in the 404 of
      // `ownShift`.
      const sessionId = openCheckOf(world, ownShift(world, caller, Number(path.id))) ?? null;
      return { sessionId, buttonOn: sessionId !== null };
    },
  ),

  call(
    'PUT /wfmlocationverificationservice/api/v1/RegistrationFacts',
    signedIn,
    { body: record({ sessionId: text, ...coordinates }) },
    ({ body: { sessionId }, caller, world }) => {
      // Open checks aren't stored; their names are worked out again and compared. Shift 70140 with
      // a check due at time T answers only to `70140-T`, and only while that check is open.
      const shift = shiftsOf(world, caller).find((one) => openCheckOf(world, one) === sessionId);
      if (!shift) throw new WrongRequest('body.sessionId: no such check is open', 404);
      shift.reviewedUntil = now(world) + REVIEW_TIME;
      // The new time closes this check and gives the next one another name, so sending the same
      // `sessionId` again gets a 404. For the first two of the ten minutes `shiftAsTold` reports
      // `checkStatus` as true.
      shift.checkDueAt = now(world) + TIME_BETWEEN_CHECKS;
      return { sessionId };
    },
  ),
];

/** Work shifts: their plan, their beginning and end, and the checks of the seller's location. */
export const workforce: Service = {
  addresses: ['/workforce/:environment{prod|stage|dev}'],
  refusal: (status, reason) => ({ status, message: reason }),
  calls,
};
