/*
 * Drives the download screen through its buttons under fake timers and checks the routes, the
 * reported events, the alerts and the stored download flag. The failure set on the reader decides
 * how a download ends. The store, the reader and the recorded lists are shared by the tests, so
 * they are reset before each one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { hidePopupAction } from '@/app/store/appSlice';
import {
  setRedirectByDynamicPortalLinkAction,
  setRegulaDownloadedAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { LoadingScreen } from './LoadingScreen';

const reader = phone('documentReader');
const { alerts } = phone('otherApps');
const { reports } = phone('analytics');

/**
 * Returning an empty list lets flatMap drop the reports that aren't logged events.
 */
const events = () =>
  reports.flatMap(({ operation, values: [, parameters] }) =>
    operation === 'logEvent' ? (parameters as { level2: string }).level2 : [],
  );
const isDownloaded = () => store.getState().persist.isRegulaDownloaded;
const later = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Presses a button of what is in front, and waits as long as a download takes. */
async function press(button: string, milliseconds = 2500) {
  // The last match is taken because the same text may stand on the screen and in a popup.
  // getAllByText throws when nothing matches, so the fallback only satisfies the type of at.
  fireEvent.press(screen.getAllByText(button).at(-1) ?? screen.root);
  await later(milliseconds);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(setRegulaDownloadedAction(false));
  store.dispatch(setRedirectByDynamicPortalLinkAction(false));
  store.dispatch(hidePopupAction());
  reader.failure = undefined;
  // Emptied in place, since the constants above have to keep pointing to the lists that are being
  // written to.
  alerts.length = 0;
  reports.length = 0;
});
afterEach(() => jest.useRealTimers());

const open = () => openScreen(LoadingScreen, { leadsTo: ['Authorization'] });

// A first download that succeeds leads on by itself and reports only the tap; one that succeeds
// after a repeat waits for its own button.
test.each([
  { road: ['В другой раз'], sent: ['skip'], has: false },
  { road: ['Скачать'], sent: ['download_tap'], has: true },
  {
    road: ['Скачать', 'В другой раз'],
    failures: 1,
    sent: ['download_tap', 'download_error_skip'],
    has: false,
  },
  {
    road: ['Скачать', 'Повторить', 'Отлично'],
    failures: 1,
    sent: ['download_tap', 'download_error_repeat', 'download_success'],
    has: true,
  },
  {
    road: ['Скачать', 'Повторить', 'В другой раз'],
    failures: 2,
    sent: ['download_tap', 'download_error_repeat', 'download_error_skip'],
    has: false,
  },
])(
  '$road with $failures failures leads to the sign-in',
  async ({ road, failures = 0, sent, has }) => {
    open();
    for (const [step, button] of road.entries()) {
      // Set before the press, so that the first steps fail: with one failure, step 0 fails and the
      // repeat in step 1 succeeds.
      reader.failure = step < failures ? 'No space left' : undefined;
      expect(whereabouts().routes).toEqual(['Screen']);
      await press(button);
    }
    expect(whereabouts().routes).toEqual(['Authorization']);
    expect(events()).toEqual(sent.map((event) => `regula_${event}`));
    expect(isDownloaded()).toBe(has);
    expect(alerts).toHaveLength(failures);
    expect(store.getState().app.popup).toBeUndefined();
  },
);

test('an interrupted download does not reach into the next one', async () => {
  open();
  reader.failure = 'No connection';
  await press('Скачать');
  reader.failure = undefined;
  await press('Повторить', 900);
  expect(screen.getByText('Загружено 37%')).toBeOnTheScreen();

  await press('Прервать', 50);
  expect(screen.getByText('Ошибка скачивания')).toBeOnTheScreen();
  await press('Повторить', 600);
  // The progress starts anew: 12% after 600 ms, not something beyond the 37% reached before the
  // interruption.
  expect(screen.getByText('Загружено 12%')).toBeOnTheScreen();
  await later(2000);
  expect(screen.getByText('Все готово')).toBeOnTheScreen();
  // Only the real failure raised an alert; the interruption raised none.
  expect(alerts.map(({ text }) => text)).toEqual(['No connection']);
});

test.each([undefined, 'No connection'])(
  'a download that ends with "%s" after its screen opens nothing',
  async (failure) => {
    const { unmount } = open();
    await press('Скачать', 500);
    unmount();
    // Set after unmounting, while the download is still running, so it decides the ending. A
    // success is stored even without the screen.
    reader.failure = failure;
    await later(2000);
    expect(isDownloaded()).toBe(!failure);
    expect(store.getState().app.popup).toBeUndefined();
  },
);

test('a link that has led to a new password keeps the last word', async () => {
  open();
  await press('Скачать', 500);
  store.dispatch(setRedirectByDynamicPortalLinkAction(true));
  await later(2000);
  expect(isDownloaded()).toBe(true);
  // The download is recorded as usual, but the redirect flag set meanwhile keeps the screen from
  // opening the sign-in.
  expect(whereabouts().routes).toEqual(['Screen']);
});
