/*
 * Builds the full configuration of the document reader from the few settings in which one kind of
 * scan differs. A kind of scan is a `ScanParams` constant, and `scannerConfigOf` lays it over the
 * defaults, group by group.
 */
import { Platform } from 'react-native';
import { fonts } from '@/components/theme/fonts';
import type { ScannerConfig } from '@/platform/documentReader';

/** What one kind of scan wants to be different. */
export type ScanParams = { [Group in keyof ScannerConfig]?: Partial<ScannerConfig[Group]> };

/**
 * The scenario equals the default; what differs is the spread of two pages.
 */
export const REGULA_PASSPORT_INPUT_PARAMS: ScanParams = {
  processParams: { scenario: 'FullProcess', doublePageSpread: true },
};

export const STAMP_PARAMS: ScanParams = {
  customization: {
    customLabelStatus: 'Распознавание адреса',
    status:
      'Помести штамп с регистрацией в рамку. \nРаспознавание произойдет автоматически. \nЕсли адрес в штампе написан от руки, \nто\u00a0введи его вручную.',
  },
  processParams: { scenario: 'RusStamp' },
};

/**
 * Each group is spread last, so a given value wins and the others stay. `STAMP_PARAMS` thus
 * replaces two texts and the scenario but keeps the timeout and the colours. A key given as
 * undefined would also win and wipe out its default.
 */
export const scannerConfigOf = (params: ScanParams): ScannerConfig => ({
  functionality: {
    videoCaptureMotionControl: true,
    showCaptureButton: false,
    orientation: 'Portrait',
    ...params.functionality,
  },
  customization: {
    showStatusMessages: true,
    showResultStatusMessages: false,
    status: 'Помести разворот документа в рамку. \nРаспознавание начнется автоматически.',
    customLabelStatus: 'Распознавание документа',
    statusTextFont: fonts.KumraTextSansWebSHORT,
    statusTextSize: 15,
    statusTextColor: '#ffffff',
    statusPositionMultiplier: Platform.OS === 'android' ? 0.2 : 0.3,
    customStatusPositionMultiplier: 0,
    cameraFrameOffsetWidth: 50,
    cameraFrameCornerRadius: 20,
    toolbarSize: 46,
    activityIndicatorColor: '#ffffff',
    backgroundMaskAlpha: 0.44,
    ...params.customization,
  },
  processParams: {
    scenario: 'FullProcess',
    timeout: 1000000,
    dateFormat: 'dd.mm.yyyy',
    // The reader keeps what it was told last, so a stamp would inherit the passport's two pages.
    doublePageSpread: false,
    ...params.processParams,
  },
});
