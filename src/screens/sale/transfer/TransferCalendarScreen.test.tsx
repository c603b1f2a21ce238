/*
 * Checks when the calendar may say that a day has no free hours. The back end is replaced three
 * times: it gives no answer, then an empty list, then no answer again. The text may appear after
 * the empty list alone.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen } from '@/testing/openScreen';
import { inSale } from '@/testing/sale';
import { inTimeZone } from '@/testing/timeZone';
import { TransferCalendarScreen } from './TransferCalendarScreen';

const UNAVAILABLE = /^В эту дату перенос недоступен/;

test('only the back end’s word makes a day unavailable, not a late or a lost answer', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  const sent = playBackEnd(() => 'no answer');
  const { ScreenInSale } = inSale(TransferCalendarScreen, { mnp: true });
  // The first request leaves as the screen opens, so the time zone is set around the opening. The
  // hours=9 in the path below shows that it was used.
  inTimeZone('Asia/Kamchatka', () =>
    openScreen(ScreenInSale, { params: { earliestDate: '2027-01-03T18:00:00.000Z' } }),
  );
  // Nothing has been answered at this moment: waiting must not look like an empty day.
  expect(screen.queryByText(UNAVAILABLE)).toBeNull();

  const retry = await screen.findByRole('button', { name: 'Повторить' });
  expect(sent[0]?.path).toContain('hours=9');
  expect(screen.queryByText(UNAVAILABLE)).toBeNull();
  playBackEnd(() => ({ body: { resultType: 'OK', resultBody: [] } }));
  fireEvent.press(retry);
  await screen.findByText(UNAVAILABLE);

  playBackEnd(() => 'no answer');
  // The text from the previous answer has to go with the press itself, and must not return when
  // this request is lost as well.
  fireEvent.press(screen.getByRole('radio', { name: '4 января' }));
  expect(screen.queryByText(UNAVAILABLE)).toBeNull();
  await screen.findByRole('button', { name: 'Повторить' });
  expect(screen.queryByText(UNAVAILABLE)).toBeNull();
});
