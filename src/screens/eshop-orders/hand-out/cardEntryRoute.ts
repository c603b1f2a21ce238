import { intakeRoute } from '@/screens/sale/shared/startSale';

/** Asks for the camera; without it an order's card is typed. */
export const cardEntryRoute = async () =>
  (await intakeRoute()) === 'ScanSIM' ? 'ScanSIM' : 'InternetOrderManualInputSIMScreen';
