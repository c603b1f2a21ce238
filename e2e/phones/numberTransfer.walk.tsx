/*
 * Transfers a number on a phone with a scanned SIM, a recognised passport and registration stamp,
 * and a drawn signature. The files and the document reader's native half are played here: exec
 * notes which scan was started, and endScan waits for that before it emits the outcome. The app
 * has to get through a cancelled scan, and remove the contract's file after it was shown.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import Constants from 'expo-constants';
import { DeviceEventEmitter, NativeModules, Platform, StatusBar } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { resultsOfSpecimen, type Scenario } from '@/platform/documentReader/specimens';
import { draw, layOutPad, signature } from '@/testing/signature';
import { backEnd, press, see, signIn, type } from './phone';

const mockFiles = new Map<string, Uint8Array>();
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache', document: 'file:///documents' },
  // An ordinary function, so that it can be called with new; the returned object then takes the
  // instance's place.
  Directory: function Directory(...parts: string[]) {
    return { uri: parts.join('/'), exists: false, create: () => undefined };
  },
  File: function File(...parts: (string | { uri: string })[]) {
    const uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    return {
      uri,
      exists: mockFiles.has(uri),
      create: () => undefined,
      // Only writing puts a file into the map, so its size counts the files with content.
      write: (content: Uint8Array) => mockFiles.set(uri, content),
      delete: () => mockFiles.delete(uri),
    };
  },
}));

const [COMPLETE, CANCEL] = [0, 3];
const SUCCESS = JSON.stringify({ success: true });

const reader: { isReady: boolean; scanner?: Scenario } = { isReady: false };

/** As the package's native half: it knows its own platform's names, and answers only some. */
function exec(
  _module: string,
  method: string,
  [given]: [{ scenario?: Scenario }?],
  answer: (value: unknown) => void,
) {
  if (method === 'getDocumentReaderIsReady') answer(reader.isReady);
  if (method === 'initialize') reader.isReady = true;
  if (method === 'initialize' || method === 'runAutoUpdate') answer(SUCCESS);
  // A call by the other platform's name is ignored, and the reader would stay ready.
  if (method === (Platform.OS === 'ios' ? 'deinitializeReader' : 'deinitialize')) {
    reader.isReady = false;
  }
  // A start before initialize is lost, and endScan would wait in vain. The outcome comes as an
  // event, not as an answer.
  if (method === 'startScanner' && reader.isReady) {
    reader.scanner = given?.scenario;
    if (Platform.OS === 'ios') StatusBar.setBarStyle('light-content');
  }
}

async function endScan(scenario: Scenario, action: number) {
  await waitFor(() => expect(reader.scanner).toBe(scenario));
  // Forgotten at once, so that the repeated "FullProcess" has to be started anew before it can
  // end.
  reader.scanner = undefined;
  // Even a cancelled scan carries full results, which the app has to ignore: the surname stays
  // empty.
  const msg = JSON.stringify({ action, results: resultsOfSpecimen(scenario) });
  await act(async () => DeviceEventEmitter.emit('completion', { msg }));
}

const month = () => screen.getByRole('header', { name: /^\S+ \d{4}$/ }).props.children;

const swipe = (translationX: number) =>
  act(async () =>
    fireGestureHandler(getByGestureTestId('CalendarComponent.Swipe'), [
      { state: State.ACTIVE, translationX },
      { state: State.END, translationX },
    ]),
  );

test(`a number is transferred with a recognised passport and stamp on ${Platform.OS}`, async () => {
  Object.assign(Constants.expoConfig?.extra ?? {}, { documentReaderLicence: 'bGljZW5jZQ==' });
  NativeModules.RNRegulaDocumentReader = { exec, addListener() {}, removeListeners() {} };
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle');
  await signIn(undefined, 'Скачать');
  await see('Торговая точка 1042');
  await press(/Перевести\s+в Kumra/);
  await see('Сканирование SIM');
  const { onBarcodeScanned } = screen.UNSAFE_getByType(CameraView).props;
  // There is no camera here, so the code is handed straight to its handler.
  act(() => onBarcodeScanned({ type: 'code128', data: '89701580000000000013' }));
  await press('Оформить');
  await type('Номер клиента', '9160000001');
  await press('Далее');

  fireEvent.press(await see(/^\d+ \S+, \d\d:00$/));
  await see(/^Доступное время/);
  const first = month();
  // The first month has nothing before it, so a swipe to the right changes nothing; one to the
  // left shows the next.
  await swipe(80);
  expect(month()).toBe(first);
  await swipe(-80);
  expect(month()).not.toBe(first);
  await press('Отменить');
  await press('Далее');
  await see('Контактный номер');
  await press('Далее');

  await press('Начать распознавание');
  await endScan('FullProcess', CANCEL);
  // On iOS the scanner has turned the bar's text light, so the app has to turn it back.
  expect(setBarStyle).toHaveBeenLastCalledWith('dark-content');
  expect(screen.getByLabelText('Фамилия')).toHaveDisplayValue('');
  await press('Распознать повторно');
  await endScan('FullProcess', COMPLETE);
  await type('Серия документа', '10000');
  await press('Продолжить');
  await press('Распознать регистрацию');
  await endScan('RusStamp', COMPLETE);
  await see('Уточни у клиента адрес регистрации');
  expect(reader.isReady).toBe(false);
  await press('Продолжить');
  await type('Электронная почта', '');
  await press('Продолжить');

  await press('Договор об оказании услуг связи');
  await waitFor(() => expect(mockFiles.size).toBe(1));
  // The viewer must be given the uri of the one file written.
  await waitFor(() => screen.UNSAFE_getByProps({ source: [...mockFiles.keys()][0] }));
  await press('Назад');
  await press('Подписать договор');
  expect(mockFiles.size).toBe(0);
  await screen.findByLabelText('Подпись');
  layOutPad();
  act(() => draw(...signature));
  await press('Подписать');
  await see('Данные абонента внесены и отправлены на проверку');
  const sent = (await backEnd().requests()).filter(({ path }) => path.endsWith('/mnp/transfer'));
  expect(sent).toMatchObject([
    {
      body: {
        clientInfo: { lastName: 'ОБРАЗЦОВА', birthDate: '1990-02-01T00:00:00.000Z' },
        // The digit too many was refused; cut, the series would be "1000".
        clientIdentityCard: { series: '0000', number: '123456' },
        clientAddress: { house: '1', frame: '2', flat: '3' },
      },
    },
  ]);
});
