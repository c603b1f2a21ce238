/** The kind of a card in a sale. */
export enum SimType {
  /** A stock card, which has its number and tariff already. */
  Templated = 1,
  /** A physical card whose number and tariff are chosen in the app. */
  NonTemplated = 2,
  ESim = 3,
}

/** The medium, which travels as `simTypeId`. */
export enum SimSellType {
  SIM = 1,
  eSIM = 2,
}

export enum SimSummaryType {
  Templated = 1,
  Untemplated = 2,
}

/** How far the sale of one card has come: the back end's `statusId`. */
export enum SimSellStatus {
  CreatingOrder = 1,
  Register = 2,
  Registered = 3,
  AwaitPayment = 4,
  PaymentSuccess = 5,
  PaymentFailed = 6,
  Error = 7,
  Failed = 8,
}

export enum SimQrScreenType {
  payment = 1,
  eSim = 2,
}

/** What the button of a single card's sale does. */
export enum StatusScreenButton {
  Payment = 0,
  ESim = 1,
  Finish = 2,
}

/** Every category but the first is a paid special number. */
export enum MsisdnCategory {
  normal = 'normal',
  silver = 'silver',
  gold = 'gold',
  platina = 'platina',
}

export enum SimStatusIconColor {
  Green = '#64D49E',
  Blue = '#68C0E6',
  Gray = '#BFC6D1',
  Red = '#FB85BA',
}

type Statuses = readonly SimSellStatus[];

/** The card counts as sold, whatever becomes of its payment. */
export const SuccessSimStatuses: Statuses = [
  SimSellStatus.Registered,
  SimSellStatus.AwaitPayment,
  SimSellStatus.PaymentSuccess,
  SimSellStatus.PaymentFailed,
];

export const ErrorSimStatuses: Statuses = [SimSellStatus.Error, SimSellStatus.Failed];

/** The card has an outcome. */
export const ReadySimStatuses: Statuses = [...SuccessSimStatuses, ...ErrorSimStatuses];

/** The status will change again: a card that awaits its payment is both this and ready. */
export const NotReadySimStatuses: Statuses = [
  SimSellStatus.CreatingOrder,
  SimSellStatus.Register,
  SimSellStatus.AwaitPayment,
];

/** An eSIM can be installed. */
export const ESimActiveStatuses = SuccessSimStatuses;

export const MAX_SIM_COUNT = 5;

export const SIM_LIMIT_TEXT = `Максимум - ${MAX_SIM_COUNT} SIM-карт`;

/** The `partyTypeId` of cards for a new number. */
export const UntemplatedPartyTypeIds = [2, 4];

/** The connection fee of a new number, in roubles. */
export const SIM_INSTALL_PRICE = 50;

export const ALLOW_CAMERA_ACCESS =
  'Разреши приложению доступ к камере, чтобы отсканировать SIM-карту.';

export const getSimType = (simTypeId?: number) => (simTypeId === SimSellType.eSIM ? 'eSIM' : 'SIM');

/** The back end's code of a number category. */
export function getMsisdnCategory(slug?: string) {
  if (slug === MsisdnCategory.silver) return 2;
  if (slug === MsisdnCategory.gold) return 3;
  return slug === MsisdnCategory.platina ? 4 : 1;
}

export const isMonobrandChannel = (channelName?: string) => channelName === 'MB';
