export const SELL_SIM_STEP_QUANTITY = 8;
export const MNP_SELL_STEPS_QUANTITY = 10;

const ofSale = (currentStep: number) => ({ currentStep, totalSteps: SELL_SIM_STEP_QUANTITY });
const ofTransfer = (currentStep: number) => ({ currentStep, totalSteps: MNP_SELL_STEPS_QUANTITY });

const intake = { step: 'intake', route: 'ScanSIM', progress: ofSale(1) } as const;
const order = { step: 'order', route: 'SimsInOrder', progress: ofSale(1) } as const;

const clientSteps = [
  { step: 'document', route: 'PassportInput', progress: ofSale(3) },
  { step: 'address', route: 'AutoInputRegistration', progress: ofSale(4) },
  { step: 'email', route: 'DocumentsByMail', progress: ofSale(5) },
  { step: 'agreements', route: 'Agreements', progress: ofSale(6) },
  { step: 'signature', route: 'Signature', progress: ofSale(7) },
] as const;

/** The steps up to the signature, in the order in which each kind of sale takes them. */
const roads = {
  sale: [intake, order, ...clientSteps],
  handOut: [intake, { step: 'check', route: 'CheckSIMdata', progress: ofSale(2) }, ...clientSteps],
  transfer: [
    intake,
    order,
    { step: 'number', route: 'MnpTransferredNumberScreen', progress: ofTransfer(3) },
    { step: 'time', route: 'MnpTransferTimeScreen', progress: ofTransfer(4) },
    { step: 'contact', route: 'MnpPhoneNumberForSmsScreen', progress: ofTransfer(5) },
    { step: 'document', route: 'MnpPassportInput', progress: ofTransfer(6) },
    { step: 'address', route: 'MnpAutoInputRegistration', progress: ofTransfer(7) },
    { step: 'email', route: 'MnpDocumentsByMail', progress: ofTransfer(8) },
    { step: 'agreements', route: 'MnpAgreements', progress: ofTransfer(9) },
    { step: 'signature', route: 'MnpSignatureScreen', progress: ofTransfer(10) },
  ],
} as const;

export type SaleRoad = keyof typeof roads;
type Station = (typeof roads)[SaleRoad][number];
export type SaleStep = Station['step'];

export function roadOf({ mnp, isInternetOrders }: { mnp?: boolean; isInternetOrders?: boolean }) {
  if (mnp) return 'transfer';
  return isInternetOrders ? 'handOut' : 'sale';
}

/** What the progress bar shows at a step, and which route follows it. */
export function placeOf(step: SaleStep, road: SaleRoad) {
  const stations: readonly Station[] = roads[road];
  const index = stations.findIndex((station) => station.step === step);
  if (index < 0) return {};
  return { progress: stations[index]?.progress, nextRoute: stations[index + 1]?.route };
}
