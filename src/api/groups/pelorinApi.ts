/*
 * Turns a table of addresses into calls to the home-internet services, with a few to the seller
 * back end. callBy fixes a method, then an address and time limit, and yields a function that
 * waits for its query or body; toSeller sends at once to the other host. Both end in send, which
 * picks host and credential, places the argument in the URL or the body, and limits the time.
 * Configuration and token are read anew on each call, so the table itself can be built before
 * either exists.
 */
import { TIMEOUT } from '@/app/config/environment';
import { getConfig } from '@/app/store/activeConfig';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import type { AddressCheckQuery } from '@/screens/home-internet/model/addressCheck';
import type { OrderSave } from '@/screens/home-internet/model/order';
import type {
  EquipmentQuery,
  JournalQuery,
  OrderTimeslotChange,
  PersonalInfoQuery,
  RegionQuery,
  SmsCodeBody,
  SmsCodeProof,
  SpeedsQuery,
  SuggestionQuery,
  TariffsQuery,
  TimeslotReservationBody,
  TimeslotsQuery,
  VsmKeyQuery,
} from '@/screens/home-internet/model/queries';
import { getText } from '../protectedStore';
import { readAnswer } from '../readAnswer';
import { withItsStatus } from '../request';
import {
  appendParamsToUrl,
  bearerHeader,
  generateRequestOptions,
  type Headers,
} from '../requestParts';
import { repeatAfterRefresh } from '../tokenRefresh';
import { isSingleSignOn } from '../wfmSession';
import { path } from './calls';

/** Every status from 200 to 499 is an answer; its reader states what the body should hold. */
export interface PelorinAnswer {
  status: number;
  /**
   * Unchecked: no shape is given to readAnswer here, so a caller must test the data before relying
   * on it.
   */
  data: unknown;
}

interface Row {
  method: 'GET' | 'POST' | 'DELETE';
  address: string;
  /**
   * Milliseconds. The first attempt and the repeat after a refresh are each given this value.
   */
  timeout: number;
  /**
   * Decides the host, the credential, and whether a 401 can lead to a token refresh. Left out, the
   * call goes to the home-internet services.
   */
  isToSeller?: boolean;
}

/**
 * Reads the store on each call, so a changed configuration counts from the next request on. The
 * configured header name also serves as its own value: with header 'X-Gate' the result holds
 * 'X-Gate': 'X-Gate'.
 */
function servicesHeaders(): Headers {
  const config = store.getState().pelorin.pelorinConfig;
  if (!config) throw new Error('The client configuration is missing');
  return { Authorization: `Basic ${config.auth}`, [config.header]: config.header };
}

/**
 * Drops null alone, so 0, false and empty text stay: { City: null, Channel: 0 } becomes { Channel:
 * 0 }. An undefined value passes through and is left to appendParamsToUrl.
 */
const withoutNulls = (query: object) =>
  Object.fromEntries(Object.entries(query).filter(([, value]) => value !== null));

/**
 * Resolves for refusals too, so a caller must look at the status and not take a resolved promise
 * for success. It rejects when the configuration is missing, the time runs out, or the final
 * status lies outside 200 to 499.
 */
async function send(
  { method, address, timeout, isToSeller }: Row,
  argument?: unknown,
): Promise<PelorinAnswer> {
  // Stays undefined for the home-internet services, which keeps their 401 out of the refresh
  // below.
  const sessionToken = isToSeller ? await getText('token') : undefined;
  // A POST or DELETE without an argument still sends {}. That object is truthy, so the lines below
  // can use body to tell these methods from GET.
  const body = method === 'GET' ? undefined : (argument ?? {});
  // Spreading an undefined body adds nothing, so a GET names no content type.
  const headers = {
    ...(isToSeller ? bearerHeader(sessionToken) : servicesHeaders()),
    ...(body && { 'Content-Type': 'application/json' }),
  };
  const { host, pelorinHost } = getConfig();
  const bareUrl = (isToSeller ? host : pelorinHost) + address;
  // Only a GET turns its argument into a query; for the other methods the address stays bare,
  // since the argument is already the body.
  const url = body ? bareUrl : appendParamsToUrl(bareUrl, withoutNulls(argument ?? {}));
  // The paths of the SMS code hold the client's number.
  const loggedPath = address.replace(/\d{10,}/, '…');
  // The logged text is made from address, not url, so the values of a GET's query stay out of it.
  // The first run of ten or more digits in the path is replaced by '…'; shorter numbers, such as
  // ports, remain.
  log.info(`Call request with url [${loggedPath}]`);

  // One controller serves the whole call: the request carries its signal, and both the time limit
  // and the repeat receive the controller itself.
  const controller = new AbortController();
  const options = {
    ...generateRequestOptions(method, body, true, headers),
    signal: controller.signal,
  };
  const first = await withTimeLimit(timeout, () => readAnswer(url, options), controller);

  // A refresh needs a 401 and a token that was in fact sent; any other first answer is used as it
  // is. withItsStatus is given for both outcomes of the repeat, so a rejected one also passes
  // through it, and a 429 there can still become an ordinary answer.
  const { status = 0, data } =
    first.status === 401 && sessionToken
      ? await repeatAfterRefresh(
          {
            url,
            loggedPath,
            options,
            sessionToken,
            controller,
            showErrorMessage: false,
            timeLimit: timeout,
            isDealer: false,
            isSingleSignOn: isSingleSignOn(),
            withStatus: true,
          },
          sessionToken,
          first,
        ).then(withItsStatus, withItsStatus)
      : first;
  // A missing status became 0 above, so it throws here just as 500 does, while 401 and 429 pass.
  // The message uses the shortened path, not the full URL.
  if (status < 200 || status > 499) throw new Error(`Status ${status} for [${loggedPath}]`);
  return { status, data };
}

/** Each call names the type of its query or body; those that nothing sends yet have none. */
const callBy =
  (method: Row['method']) =>
  <Argument = object>(address: string, timeout = TIMEOUT) =>
  (argument: Argument) =>
    send({ method, address, timeout }, argument);

/**
 * Calling one of these sends nothing yet: post(address, 60_000) returns a function, and the 60
 * seconds begin only when that function is called with its body.
 */
const get = callBy('GET');
const post = callBy('POST');
const remove = callBy('DELETE');

/**
 * Unlike the makers above, this sends at once. It has no parameter for the time limit, so these
 * calls keep the default TIMEOUT.
 */
const toSeller = (method: Row['method'], address: string, body?: object) =>
  send({ method, address, timeout: TIMEOUT, isToSeller: true }, body);

/**
 * For example, service('timeslotservice') gives '/service/dolvenik-timeslotservice/dv/api'. The
 * version is left to the caller, since the services differ in it.
 */
const service = (name: string) => `/service/dolvenik-${name}/dv/api`;

const orderService = `${service('broadbandconnectionorderservice')}/v1`;
const orders = `${orderService}/BroadbandConnectionOrder`;
const equipment = `${service('broadbandconnectionequipment')}/v1/BroadbandConnectionEquipment`;
const timeslots = `${service('timeslotservice')}/v1/Timeslot`;
const msisdnReservation = '/service/msisdnreservationservice';

// A port follows the address as any path does.
const broadbandOrder = ':11680';
/**
 * Joined directly to pelorinHost, so that host must end without a port or a slash.
 */
const broadbandTimeslots = ':11730';
const personalData = ':11760';
const broadbandSessions = ':12020';
/**
 * The same resource name as in `orders`, but reached by port instead of through /service. The
 * table uses both, getOrder this one and performOrder the other, so a new row must pick its base
 * deliberately.
 */
const ordersAtPort = `${broadbandOrder}/BroadbandConnectionOrder`;
const history = `${broadbandOrder}/BroadbandConnectionOrderHistory`;

/**
 * 180,000 ms is three minutes. The tests hold the calls to their limits to the millisecond, so a
 * change here needs one there.
 */
const ADDRESS_CHECK_TIMEOUT = 180_000;
const TIMESLOT_TIMEOUT = 90_000;
const RESERVATION_TIMEOUT = 60_000;

/**
 * The home-internet sales system. A call takes its query or its body, shows no text of its own, and
 * fails only without an answer. The last three go to the seller back end.
 */
export const pelorinApi = {
  getPersonalInfo: get<PersonalInfoQuery>(
    `${service('personalinfoservice')}/v2/PersonalInfo/PelorinSubscriberInfo`,
  ),
  getOrder: get(`${ordersAtPort}/GetOrder`),
  getOrderList: get(`${ordersAtPort}/GetOrderList`),
  getOrderListLite: get<JournalQuery>(`${orders}/OrderListLite`),
  performOrder: post<OrderSave>(`${orders}/PerformOrder`),
  changeOrderWaitState: post(`${ordersAtPort}/ChangeOrderWaitState`),
  setOrderStatus: post(`${ordersAtPort}/SetOrderStatus`),
  transferOrder: post(`${ordersAtPort}/TransferOrderToVsm`),
  cancelOrder: post(`${ordersAtPort}/CancelOrder`),
  getHandbooks: get<void>(`${orders}/GetHandbooks`),
  deleteOrder: post(`${ordersAtPort}/DeleteOrder`),
  getOperationReasons: get(`${ordersAtPort}/GetOperationReasons`),
  getOrderVsmStatuses: get(`${ordersAtPort}/GetVsmStatuses`),
  getRegions: get(`${ordersAtPort}/GetRegions`),
  getMacroRegions: get(`${ordersAtPort}/GetMacroRegions`),
  getRegionIsoCode: get<RegionQuery>(`${orders}/GetRegionIsoCode`),
  modifyVsmData: post(`${ordersAtPort}/ModifyVsmData`),
  getBroadbandTariffs: get(`${ordersAtPort}/GetAvailableTariffs`),
  saveInvoiceEquipment: post(`${ordersAtPort}/InvoiceEquipments`),
  getInvoiceEquipmentHistory: get(`${history}/InvoiceEquipmentHistory`),
  getVsmKey: get<VsmKeyQuery>(`${orders}/GetVsmKey`),
  getSpeedToTechnology: get<SpeedsQuery>(`${equipment}/GetSpeedToTechnology`),
  getEquipmentType: get<EquipmentQuery>(`${equipment}/GetEquipmentType`),
  getSuggestionAddress: get<SuggestionQuery>(
    `${service('dadataintegration')}/v1/DadataIntegration/GetSuggestionAddress`,
  ),
  checkAddress: get<AddressCheckQuery>(
    `${service('addressinfoservice')}/v1/AddressInfo/CheckAddress`,
    ADDRESS_CHECK_TIMEOUT,
  ),
  getTimeslots: get<TimeslotsQuery>(`${timeslots}/GetTimeslots`, TIMESLOT_TIMEOUT),
  reserveTimeslot: post<TimeslotReservationBody>(`${timeslots}/ReserveTimeslots`, TIMESLOT_TIMEOUT),
  deleteTimeslot: post(`${broadbandTimeslots}/Timeslot/DeleteTimeslot`, TIMESLOT_TIMEOUT),
  modifyOrderTimeslot: post<OrderTimeslotChange>(`${orders}/ModifyOrderTimeslot`),
  getDocumentTypes: get(`${personalData}/PersonalDocument/GetDocumentType`),
  getDocument: get(`${personalData}/PersonalDocument/GetDocument`),
  getOrderHistory: get(`${history}/GetOrdersHistory`),
  getAvailableTariffs: get<TariffsQuery>(`${orderService}/BroadbandConnectionTariff/Available`),
  getServicesForSell: get('/dv/api/v1/BroadbandConnectionTariff/ServicesForSell'),
  changeBroadbandServices: get(
    `${broadbandOrder}/api/v1/BroadbandConnectionTariff/ChargeBroadbandServices`,
  ),
  getMsisdn: get(`${msisdnReservation}/api/v1/Reservations/numbers`),
  reserveMsisdn: post(`${msisdnReservation}/api/v1/FullReservations/numbers`, RESERVATION_TIMEOUT),
  checkMsisdn: get(`${msisdnReservation}/api/v1/NumberRegions`),
  getSessionsInfo: get(`${broadbandSessions}/api/v1/OrderSessions`),
  createSession: post(`${broadbandSessions}/api/v1/OrderSessions`),
  closeSession: remove(`${broadbandSessions}/api/v1/OrderSessions`),
  getSessionTaskTypes: get(`${broadbandSessions}/api/v1/Tasks`),
  getSessionCloseReasons: get(`${broadbandSessions}/api/v1/Reasons`),
  // The number becomes part of the path, which is why send shortens long digit runs before
  // logging.
  getSmsCode: (msisdn: string, body: SmsCodeBody) =>
    toSeller('POST', path`/verificationservice/api/v2/Tokens/${msisdn}`, body),
  verifySmsCode: (msisdn: string, body: SmsCodeProof) =>
    toSeller('POST', path`/verificationservice/api/v1/Token/${msisdn}/verify`, body),
  // Works while the store holds no pelorinConfig, because seller calls use the token and never
  // reach servicesHeaders.
  getConfig: () => toSeller('GET', '/configfront/api/v1/Config/pelorin'),
};

/**
 * Derived from the table, so an added or changed row shows in the type at once.
 */
export type PelorinApi = typeof pelorinApi;
