import type { SaleRoutes } from './saleRoutes';

interface Station {
  step: string;
  route: keyof SaleRoutes;
  /** What the progress bar tells where that isn't the step's place on the road. */
  currentStep?: number;
  totalSteps?: number;
}

const intake = { step: 'intake', route: 'ScanSIM' } as const;
/** Cards are taken in from the order too, so the bar stands still between the two. */
const order = { step: 'order', route: 'SimsInOrder', currentStep: 1 } as const;

const clientSteps = [
  { step: 'document', route: 'PassportInput' },
  { step: 'address', route: 'AutoInputRegistration' },
  { step: 'email', route: 'DocumentsByMail' },
  { step: 'agreements', route: 'Agreements' },
  { step: 'signature', route: 'Signature' },
] as const;

/** The steps up to the signature, in the order in which each kind of sale takes them. */
const roads = {
  sale: [intake, order, ...clientSteps],
  handOut: [intake, { step: 'check', route: 'CheckSIMdata' }, ...clientSteps],
  transfer: [
    // A transfer begins like any sale, and shows its own length from the number on.
    { ...intake, totalSteps: 8 },
    { ...order, totalSteps: 8 },
    { step: 'number', route: 'MnpTransferredNumberScreen' },
    { step: 'time', route: 'MnpTransferTimeScreen' },
    { step: 'contact', route: 'MnpPhoneNumberForSmsScreen' },
    { step: 'document', route: 'MnpPassportInput' },
    { step: 'address', route: 'MnpAutoInputRegistration' },
    { step: 'email', route: 'MnpDocumentsByMail' },
    { step: 'agreements', route: 'MnpAgreements' },
    { step: 'signature', route: 'MnpSignatureScreen' },
  ],
} as const satisfies Record<string, readonly Station[]>;

export type SaleRoad = keyof typeof roads;
export type SaleStep = (typeof roads)[SaleRoad][number]['step'];

export function roadOf({ mnp, isInternetOrders }: { mnp?: boolean; isInternetOrders?: boolean }) {
  if (mnp) return 'transfer';
  return isInternetOrders ? 'handOut' : 'sale';
}

/** What the progress bar shows at a step, and which route follows it. */
export function placeOf(step: SaleStep, road: SaleRoad) {
  const stations: readonly Station[] = roads[road];
  const index = stations.findIndex((station) => station.step === step);
  const station = stations[index];
  if (!station) return {};
  // A transfer is sent with the signature; a sale is registered after it, as one more step.
  const length = road === 'transfer' ? stations.length : stations.length + 1;
  const { currentStep = index + 1, totalSteps = length } = station;
  return { progress: { currentStep, totalSteps }, nextRoute: stations[index + 1]?.route };
}
