/*
 * Checks how times, phone numbers and clients sent by the back end become text, and that the
 * current month follows UTC. Whatever depends on the phone's zone runs inside `inTimeZone`.
 * Expected texts are written with ordinary spaces, so non-breaking ones are replaced before phone
 * numbers are compared.
 */
import { utcDayOf } from '@/app/config/days';
import { inTimeZone } from '@/testing/timeZone';
import { momentText, phoneText, subscriberOf, toPhoneTime } from './historyEntries';
import { currentMonth } from './model/historyPeriod';

// Without a zone 21:30 counts as UTC, which is 00:30 of the next day in Moscow. The case with
// 59.987 seconds pins that fractions are cut off: rounding up would move the entry from April into
// May.
test.each([
  { zone: 'Europe/Moscow', sent: '2026-04-30T21:30:00', shown: '2026-05-01T00:30:00' },
  { zone: 'Asia/Kamchatka', sent: '2026-04-30T12:00:00', shown: '2026-05-01T00:00:00' },
  { zone: 'Asia/Kamchatka', sent: '2026-04-30T11:59:59.987', shown: '2026-04-30T23:59:59' },
  { zone: 'Europe/Moscow', sent: '2026-04-30T21:30:00Z', shown: '2026-05-01T00:30:00' },
  { zone: 'Europe/Moscow', sent: 'вчера', shown: '' },
  { zone: 'Europe/Moscow', sent: undefined, shown: '' },
])('the service time $sent is $shown in $zone', ({ zone, sent, shown }) => {
  expect(inTimeZone(zone, () => toPhoneTime(sent))).toBe(shown);
});

// Here a time without a zone keeps its hour in both zones. One with an offset is converted:
// 23:00+03:00 is 20:00 in UTC, and so 08:00 of the next day in Kamchatka.
test.each([
  { zone: 'Europe/Moscow', time: '2026-05-01T10:00:00', text: '01 мая 10:00' },
  { zone: 'Asia/Kamchatka', time: '2026-05-01T10:00:00', text: '01 мая 10:00' },
  { zone: 'Asia/Kamchatka', time: '2026-04-30T23:00:00+03:00', text: '01 мая 08:00' },
  { zone: 'Europe/Moscow', time: 'скоро', text: '-' },
  { zone: 'Europe/Moscow', time: undefined, text: '-' },
])('the transfer time $time reads "$text" in $zone', ({ zone, time, text }) => {
  expect(inTimeZone(zone, () => momentText(time))).toBe(text);
});

test.each([
  { now: '2026-04-30T23:59:59Z', from: '2026-04-01', to: '2026-05-01' },
  { now: '2026-05-01T00:00:00Z', from: '2026-05-01', to: '2026-06-01' },
  { now: '2026-12-31T12:00:00Z', from: '2026-12-01', to: '2027-01-01' },
])('the current month at $now is that of UTC everywhere', ({ now, from, to }) => {
  // At 00:00 UTC on 1 May it is still the evening of 30 April in New York, and the month must be
  // May there too.
  for (const zone of ['Europe/Moscow', 'Asia/Kamchatka', 'America/New_York']) {
    const month = inTimeZone(zone, () => currentMonth(utcDayOf(new Date(now))));
    expect(month).toMatchObject({ from, to });
  }
});

test.each([
  ['79582101000', '+7 958 210-10-00'],
  ['9582101000', '+7 958 210-10-00'],
  ['77012345678', '+7 701 234-56-78'],
  ['нет номера', 'нет номера'],
  [undefined, ''],
])('the number %s reads "%s"', (sent, text) => {
  expect(phoneText(sent).replaceAll('\u00a0', ' ')).toBe(text);
});

// Only the first two parts between commas are used, so the city in the second case is dropped.
test.each([
  ['Белова Ирина, 9267100000', 'Белова Ирина, +7 926 710-00-00'],
  ['Белова Ирина,+79267100000, Москва', 'Белова Ирина, +7 926 710-00-00'],
  ['Белова Ирина', 'Белова Ирина'],
  [undefined, ''],
])('a client of home internet sent as "%s" reads "%s"', (clientInfo, text) => {
  const entry = { serviceDate: '', saleTypeName: 'VSM', msisdn: '79582101000', clientInfo };
  expect(subscriberOf(entry).replaceAll('\u00a0', ' ')).toBe(text);
});
