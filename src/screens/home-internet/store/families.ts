/*
 * Describes each request of the order store as one record: the client method to call, how to read
 * its answer, how to report trouble, and the four actions that mark its start and outcome. The
 * operations pass a record to the request runner and the reducers listen to the actions of the
 * same record, so the argument and data types agree on both sides. An outcome carries the argument
 * beside the result, which lets a reducer tell what was asked. Answers are read either by envelope
 * or by status, as chosen for each request.
 */
import type { PelorinAnswer, PelorinApi } from '@/api/groups/pelorinApi';
import { asItCame, flag, list, record, textOrNumber } from '@/platform/shapes';
import { type AddressType, suggestionAnswer } from '../model/address';
import { addressCheck } from '../model/addressCheck';
import * as answers from '../model/answers';
import type { SmsCodeBody, SmsCodeProof, SuggestionQuery } from '../model/queries';
import { textOrNull } from '../model/serviceResponse';
import { actionOf } from './actions';
import {
  processRequestResult as byEnvelope,
  processRestRequestResult as byStatus,
  type Mapping,
  type Result,
} from './results';

/**
 * The client is passed in at call time, so the table of requests is tied to no client and can
 * serve more than one store.
 */
type Call<Argument> = (client: PelorinApi, argument: Argument) => Promise<PelorinAnswer>;

interface Manner {
  /** A request that gets no answer shows the message banner. */
  banner?: boolean;
  /** So does a refusal, in the server's words: for what no screen tells otherwise. */
  tellsRefusal?: boolean;
  /** Under which its outcome is written to the log. */
  title?: string;
}

/** What the action of an outcome carries. */
export type Answered<Argument, Data> = Result<Data> & { argument: Argument };

/**
 * Builds the record of one request. Argument is inferred from the call and Data from the mapping,
 * so a reducer that listens to the success action gets both typed without a cast. When the manner
 * is omitted, the request has no banner, no refusal text and no log title.
 */
function family<Argument, Data>(
  base: string,
  call: Call<Argument>,
  mapping: Mapping<Data>,
  manner: Manner = {},
) {
  // The suffix goes after the base: 'GET_ORDER' starts as GET_ORDER and ends as GET_ORDER_SUCCESS,
  // GET_ORDER_ERROR or GET_ORDER_FAILURE. A base must therefore be unique, or two requests would
  // share their action names.
  const outcome = (suffix: string) => actionOf<Answered<Argument, Data>>(`${base}_${suffix}`);
  return {
    ...manner,
    base,
    call,
    mapping,
    start: actionOf<Argument>(base),
    success: outcome('SUCCESS'),
    error: outcome('ERROR'),
    failure: outcome('FAILURE'),
  };
}

export type Family<Argument, Data> = ReturnType<typeof family<Argument, Data>>;

/** What each call takes that sends its query or body as it is. */
type Queries = {
  /**
   * The two SMS calls take the number and the body as separate arguments, so they do not fit the
   * form of a single query and are wrapped by hand below.
   */
  [Name in Exclude<keyof PelorinApi, 'getSmsCode' | 'verifySmsCode' | 'getConfig'>]: Parameters<
    PelorinApi[Name]
  >[0];
};
/**
 * The client seen as methods of one query each. Indexing this type by a generic Name lets
 * TypeScript tie a method to its own query type, which the plain client type would not allow.
 */
type Calls = { [Name in keyof Queries]: (query: Queries[Name]) => Promise<PelorinAnswer> };

/**
 * Makes the call for a method that needs no rearranging: to('getOrder') gives a function that runs
 * client.getOrder(query). The method is looked up on the client at each call, so it keeps its
 * receiver.
 */
const to =
  <Name extends keyof Queries>(name: Name): Call<Queries[Name]> =>
  (client: Calls, query) =>
    client[name](query);

/**
 * Only searchParams is sent. The addressType travels in the argument of the outcome, where the
 * reducer needs it to file the suggestions under the right address.
 */
export interface AddressSearch {
  searchParams: SuggestionQuery;
  addressType: AddressType;
}

/**
 * Asks the same client method as the search, but as a request of its own: its outcome goes to
 * another reducer, and a lack of answer shows no banner.
 */
export interface AddressRecheck {
  params: SuggestionQuery;
  addressType: AddressType;
}

export interface SmsRequest<Body> {
  Msisdn: string;
  data: Body;
}

const banner = true;
const asItIs = byEnvelope(asItCame);
/**
 * Shared by the six requests that save, cancel, delete or transfer an order or change its status
 * or wait state, so their results have one shape.
 */
const saveResult = byEnvelope(answers.orderSaveResult);

/** A cancellation without a remark is kept with its envelope. */
const cancellation: Mapping<unknown> = (answer) => {
  const result = asItIs(answer);
  // Only a success gets the answer's whole data in place of the unwrapped part; other outcomes
  // pass through unchanged.
  return result.outcome === 'success' ? { ...result, data: answer.data } : result;
};

/** Every request of the order store, by the name of its operation. */
export const families = {
  getAddressSuggestion: family(
    'GET_ADDRESS_SUGGESTION',
    (client, { searchParams }: AddressSearch) => client.getSuggestionAddress(searchParams),
    byEnvelope(suggestionAnswer),
    { banner },
  ),
  recheckAddress: family(
    'RECHECK_ADDRESS',
    (client, { params }: AddressRecheck) => client.getSuggestionAddress(params),
    byEnvelope(suggestionAnswer),
  ),
  checkAddress: family('CHECK_ADDRESS', to('checkAddress'), byEnvelope(addressCheck), {
    banner,
    title: 'Проверка адреса ШПД.',
  }),
  getVsmKey: family('GET_VSM_KEY', to('getVsmKey'), byEnvelope(textOrNumber)),

  getPersonalInfo: family(
    'GET_PERSONAL_INFO',
    to('getPersonalInfo'),
    byStatus(answers.personalInfo),
    { banner },
  ),
  getDocument: family('GET_DOCUMENT', to('getDocument'), byEnvelope(answers.storedDocument)),
  getDocumentTypes: family(
    'GET_DOCUMENT_TYPES',
    to('getDocumentTypes'),
    byEnvelope(list(answers.documentType)),
  ),
  getSmsCode: family(
    'GET_SMS_CODE',
    (client, { Msisdn, data }: SmsRequest<SmsCodeBody>) => client.getSmsCode(Msisdn, data),
    byStatus(answers.smsCodeAnswer),
    { banner },
  ),
  verifySmsCode: family(
    'VERIFY_SMS_CODE',
    (client, { Msisdn, data }: SmsRequest<SmsCodeProof>) => client.verifySmsCode(Msisdn, data),
    byStatus(flag),
    { banner },
  ),
  getMsisdn: family('GET_MSISDN', to('getMsisdn'), byStatus(asItCame)),
  reserveMsisdn: family(
    'RESERVE_MSISDN',
    to('reserveMsisdn'),
    byStatus(record({ msisdn: textOrNull })),
  ),
  checkMsisdn: family('CHECK_MSISDN', to('checkMsisdn'), byStatus(asItCame)),

  getRegionIsoCode: family(
    'GET_REGION_ISO_CODE',
    to('getRegionIsoCode'),
    byEnvelope(answers.regionIsoCode),
    { banner },
  ),
  getAvailableTariffs: family(
    'GET_AVAILABLE_TARIFFS',
    to('getAvailableTariffs'),
    byEnvelope(answers.availableTariffs),
    { banner },
  ),
  checkSubscriberTariff: family(
    'CHECK_SUBSCRIBER_TARIFF',
    to('getAvailableTariffs'),
    byEnvelope(answers.availableTariffs),
  ),
  getBroadbandTariffs: family('GET_BROADBAND_TARIFFS', to('getBroadbandTariffs'), asItIs),
  getServicesForSell: family('SERVICES_FOR_SELL', to('getServicesForSell'), asItIs, { banner }),
  changeBroadbandServices: family(
    'CHANGE_BROADBAND_SERVICES',
    to('changeBroadbandServices'),
    asItIs,
  ),
  getSpeedToTech: family(
    'GET_SPEED_TO_TECHNOLOGY',
    to('getSpeedToTechnology'),
    byEnvelope(list(answers.speedToTechnology)),
    { banner, title: 'Список технологий ШПД.' },
  ),
  getEquipmentTypes: family(
    'GET_EQUIPMENT_TYPE',
    to('getEquipmentType'),
    byEnvelope(list(answers.equipmentType)),
    { banner, title: 'Список оборудования ШПД.' },
  ),
  saveInvoiceEquipment: family('SAVE_INVOICE_EQUIPMENT', to('saveInvoiceEquipment'), asItIs),
  getInvoiceEquipmentHistory: family(
    'GET_INVOICE_EQUIPMENT_HISTORY',
    to('getInvoiceEquipmentHistory'),
    asItIs,
  ),

  getTimeslots: family('GET_TIMESLOTS', to('getTimeslots'), byEnvelope(list(answers.visitSlot)), {
    banner,
    title: 'Получение таймслота.',
  }),
  reserveTimeslot: family(
    'RESERVE_TIMESLOT',
    to('reserveTimeslot'),
    byEnvelope(answers.timeslotReservation),
    { banner, tellsRefusal: true, title: 'Резервирование таймслота.' },
  ),
  deleteTimeslot: family('DELETE_TIMESLOT', to('deleteTimeslot'), cancellation, {
    title: 'Отмена резерва таймслота.',
  }),
  modifyOrderTimeslot: family('MODIFY_ORDER_TIMESLOT', to('modifyOrderTimeslot'), asItIs),

  performOrder: family('PERFORM_ORDER', to('performOrder'), saveResult, {
    banner,
    title: 'Сохранение заявки ШПД.',
  }),
  cancelOrder: family('CANCEL_ORDER', to('cancelOrder'), saveResult, { title: 'Отмена заявки.' }),
  deleteOrder: family('DELETE_ORDER', to('deleteOrder'), saveResult, { title: 'Отмена заявки.' }),
  transferOrder: family('TRANSFER_ORDER', to('transferOrder'), saveResult, {
    title: 'Передача в ВСМ.',
  }),
  setOrderStatus: family('SET_ORDER_STATUS', to('setOrderStatus'), saveResult, {
    title: 'Смена статуса.',
  }),
  changeOrderWaitState: family('CHANGE_ORDER_WAIT_STATE', to('changeOrderWaitState'), saveResult, {
    title: 'Смена статуса.',
  }),
  modifyVsmData: family('MODIFY_VSM_DATA', to('modifyVsmData'), asItIs),
  getOrder: family('GET_ORDER', to('getOrder'), byEnvelope(answers.loadedOrder), {
    title: 'Загрузка заявки ШПД.',
  }),
  getOrderList: family('GET_ORDER_LIST', to('getOrderList'), asItIs, {
    title: 'Список заявок ШПД.',
  }),
  getOrderHistory: family('GET_ORDER_HISTORY', to('getOrderHistory'), asItIs),

  getHandbooks: family('GET_HANDBOOKS', to('getHandbooks'), byEnvelope(answers.handbooks)),
  getMacroRegions: family('GET_MACRO_REGIONS', to('getMacroRegions'), asItIs),
  getRegions: family('GET_REGIONS', to('getRegions'), asItIs),
  getOrderVsmStatuses: family('GET_ORDER_VSM_STATUSES', to('getOrderVsmStatuses'), asItIs),
  getOperationReasons: family('GET_OPERATION_REASONS', to('getOperationReasons'), asItIs),
};
