import { useEffect, useEffectEvent, useRef } from 'react';
import { requestCameraPermission } from '@/api/device/permissions';
import { useLatestOnly } from '@/api/latestOnly';
import { useSingleStep } from '@/api/singleStep';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import {
  type ReaderResults,
  type RecognisedDocument,
  recognisedDocumentOf,
  type StampAddress,
  stampAddressOf,
} from '../../model/readerResults';
import { canRecognise } from '../recognition';
import { regularAPI } from '../regularAPI';
import { REGULA_PASSPORT_INPUT_PARAMS, type ScanParams, STAMP_PARAMS } from '../scannerConfig';

/** For the top of a document's form. */
export const CANNOT_SCAN = 'Распознавание документов недоступно. Введи данные вручную.';

const ALLOW_RECOGNITION =
  'Разреши приложению доступ к камере, чтобы распознавать документы абонентов.';
const READER_FAILED = 'Не удалось запустить распознавание. Введи данные вручную.';

/**
 * Scans for a screen: closes the popup that offered it, asks for the camera, starts the reader under
 * the loader, and stops it again. What is recognised after the screen has gone reaches nobody.
 */
export function useDocumentScanner() {
  const dispatch = useAppDispatch();
  const canScan = useAppSelector(canRecognise);
  const scans = useLatestOnly();
  const step = useSingleStep();
  const isReaderInUse = useRef(false);

  /** The reader holds much memory, also after its scanner was closed without a result. */
  const stopScanner = () => {
    if (isReaderInUse.current) regularAPI.stopScanner();
    isReaderInUse.current = false;
  };
  const leave = useEffectEvent(stopScanner);
  useEffect(() => () => leave(), []);

  const scan = (
    params: ScanParams,
    onRead: (results: ReaderResults) => void,
    onStart?: () => void,
  ) =>
    step.run(async () => {
      const counts = scans.begin();
      dispatch(hidePopupAction());
      if ((await requestCameraPermission(ALLOW_RECOGNITION)) !== 'granted' || !counts()) return;
      isReaderInUse.current = true;
      const onCompletion = (results: ReaderResults) => {
        if (counts()) onRead(results);
        stopScanner();
      };
      const isReady = await underLoader(() => regularAPI.init(onCompletion, params));
      if (!counts()) return;
      if (isReady === false) dispatch(showErrorMessageAction(READER_FAILED));
      if (!isReady) return;
      onStart?.();
      regularAPI.showScanner();
    });

  return {
    canScan,
    /** `onStart` hears that the scanner opens. */
    scanDocument: (onRead: (document: RecognisedDocument) => void, onStart?: () => void) =>
      scan(
        REGULA_PASSPORT_INPUT_PARAMS,
        (results) => onRead(recognisedDocumentOf(results)),
        onStart,
      ),
    scanRegistration: (onAddress: (address: StampAddress) => void) =>
      scan(STAMP_PARAMS, (results) => onAddress(stampAddressOf(results))),
    stopScanner,
  };
}
