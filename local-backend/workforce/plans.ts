/*
 * Describes the work shifts of the accounts to try as functions of a moment, so that each
 * situation, such as a shift due in 45 minutes, comes about whenever the program is run. Small
 * helpers make shifts of eight hours in one office, and a plan overrides only what differs. The
 * same list gives both the shifts that the service works with and the text that presents the
 * accounts.
 */
import { DAY, HOUR, MINUTE } from '../core/time';
import type { ToTry } from '../core/toTry';
import { formatted } from '../people/toTry';

const role = (roleName: string, workShiftActivityName: string) => ({
  roleName,
  workShiftActivityName,
});

/**
 * Zones are minutes ahead of UTC: 180 is three hours.
 */
const kazan = {
  officeId: 2077,
  timeZone: 180,
  timeZonePlan: 180,
  address: { cityType: 'г.', city: 'Казань', streetType: 'ул.', street: 'Баумана', house: '44' },
  giPlan: 320,
  traffic: 145,
  workShiftColleagues: [
    {
      personId: 1,
      name: 'Кузнецов Илья',
      roleList: [role('Продавец', 'Работа в салоне'), role('Наставник', 'Обучение стажеров')],
    },
    { personId: 2, name: 'Галиева Динара', roleList: [role('Управляющий', 'Инвентаризация')] },
  ],
};

/**
 * Covers the sparse case: no colleagues, no traffic, and a planned zone of 0, for which a fact has
 * to give `timeZone` instead.
 */
const kamchatka: typeof kazan = {
  officeId: 4101,
  timeZone: 720,
  timeZonePlan: 0,
  address: { cityType: 'г.', city: 'Елизово', streetType: 'ул.', street: 'Звездная', house: '1' },
  giPlan: 90,
  traffic: 0,
  workShiftColleagues: [],
};

/** Times are milliseconds. */
export interface PlannedShift {
  office: typeof kazan;
  from: number;
  to: number;
  /**
   * Missing until the shift is begun, which is how a planned shift is told from a running one.
   */
  begunAt?: number;
  /** From this time on the seller is asked to confirm the location. */
  checkDueAt?: number;
}

const planned = (from: number): PlannedShift => ({ office: kazan, from, to: from + 8 * HOUR });
const running = (from: number): PlannedShift => ({ ...planned(from), begunAt: from });

/** The next time that it is 22:00 in the far office. */
const nextNight = (now: number) => {
  // 22:00 there is 10:00 in UTC, as 720 minutes are 12 hours. At 09:00 UTC the next line gives
  // 10:00 of the same day, at 11:00 that of the following day, and at exactly 10:00 the present
  // moment.
  const inUtc = 22 * HOUR - kamchatka.timeZone * MINUTE;
  return Math.ceil((now - inUtc) / DAY) * DAY + inUtc;
};

/** The shifts lie around the moment at which they are first asked for. */
export const plans = [
  {
    phoneNumber: '9580000041',
    about: 'a shift to begin now and one tomorrow; the login may be i.belova@salon.example too',
    // The first shift started by plan ten minutes ago, so it is current though not begun; the
    // second is then the next one.
    shifts: (now: number) => [planned(now - 10 * MINUTE), planned(now + DAY + 3 * HOUR)],
  },
  {
    phoneNumber: '9580000042',
    about: 'a running shift; signed in for it by the single sign-on',
    shifts: (now: number) => [running(now - 3 * HOUR)],
  },
  {
    phoneNumber: '9580000043',
    about: 'a shift in 45 minutes, which may be begun early on its own day',
    // Until it is begun this shift is told as the next one, because its hours haven't come yet.
    shifts: (now: number) => [planned(now + 45 * MINUTE)],
  },
  {
    phoneNumber: '9580000044',
    about: 'a night shift in Kamchatka, from 22:00 to 06:00 there',
    shifts: (now: number) => [{ ...planned(nextNight(now)), office: kamchatka }],
  },
  {
    phoneNumber: '9580000045',
    about: 'has to confirm the location, and again ten minutes after each time',
    // The check is open from the start, since a due time equal to the present counts as reached.
    shifts: (now: number) => [{ ...running(now - 2 * HOUR), checkDueAt: now }],
  },
  {
    phoneNumber: '9580000046',
    about: 'may begin a shift, and has no right to end it',
    // The plan itself doesn't take the right away; that depends on the role of the seller with
    // this number.
    shifts: (now: number) => [planned(now - 5 * MINUTE)],
  },
  { phoneNumber: '9580000002', about: 'no shifts', shifts: (): PlannedShift[] => [] },
];

export const shiftsToTry: ToTry = {
  title: 'Work shifts',
  how: 'Sellers of outlet 2077 have the tab "Смены". Any of these accounts signs in there with its password, whoever is signed in to the app. The browser asks for your position.',
  things: plans.map(({ phoneNumber, about }) => [formatted(phoneNumber), about]),
};
