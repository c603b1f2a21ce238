/*
 * Records how each client request stands and copies what the order needs of the answers into
 * `orderState`. Handlers change the state they are handed, and most requests own a field that
 * holds their flags. The stored document reaches furthest: it fills the order's document, its
 * registration address and that address's level lists, then moves the loading stage on. The number
 * requests also open the number dialog, each with its own type.
 */
import { AddressTypeIds, AddressTypes, RegistrationAddressProperties } from '../../model/address';
import { families } from '../families';
import { parseAddressData, withAddress } from '../rules/address';
import { parseStoredDocument } from '../rules/document';
import { parseAddressToSuggestions } from '../rules/suggestions';
import { setLevelLists } from './address';
import { keepingWithFlags, onRequest, reachStage } from './makers';

/** What is learnt of the client: subscription, document, numbers and the SMS code. */
export const clientReducers = {
  getPersonalInfoReducer: onRequest(families.getPersonalInfo, {
    start({ personalInfo }) {
      // Dropped at the start, so the previous client's data can't be read as the new one's while
      // the request runs.
      personalInfo.data = null;
      personalInfo.isLoading = true;
    },
    success(state, { data }) {
      // A page in place of the answer says nothing about the number.
      state.personalInfo = { data, isError: !data, isLoading: false };
      // Without data the order keeps the subscriber and branch ids it already had.
      if (!data) return;
      state.orderState.SubscriberId = data.SubscriberId;
      state.orderState.SubscriberBranchId = data.BillingBranchId;
    },
    failed(state) {
      state.personalInfo = { data: null, isError: true, isLoading: false };
    },
  }),

  getDocumentReducer: families.getDocument.success.on((state, { data }) => {
    // An answer without data changes nothing, so the stage `DocumentReady` isn't reached through
    // it either.
    if (!data) return;
    const { orderState } = state;
    const source = data.RegistrationAddress;
    state.documentData = data;
    // Replaces the document as a whole: it is built on the initial document, not on what the order
    // held before.
    orderState.Document = parseStoredDocument(data);
    // Only the registration address is exchanged; `withAddress` keeps those of other types. With
    // no address in the answer the order's own stays.
    if (source) {
      orderState.Address = withAddress(
        orderState,
        AddressTypes.Registration,
        parseAddressData(source, AddressTypeIds.Registration, RegistrationAddressProperties),
      );
    }
    // Stands outside the check above, so the registration lists are set even when the document
    // brings no address.
    setLevelLists(state, AddressTypes.Registration, parseAddressToSuggestions(source));
    reachStage(state, 'DocumentReady');
  }),

  getDocumentTypesReducer: families.getDocumentTypes.success.on((state, { data }) => {
    // `Id` serves as both key and value of an option. Null data give an empty list.
    state.documentTypes = (data ?? []).map(({ Id, Name }) => ({ key: Id, value: Id, label: Name }));
  }),

  getMsisdnReducer: keepingWithFlags(families.getMsisdn, (state) => state.msisdnState),

  reserveMsisdnReducer: onRequest(families.reserveMsisdn, {
    start(state) {
      state.reserveMsisdnState.isLoading = true;
    },
    success(state, { data }) {
      state.reserveMsisdnState = { isLoading: false, isSuccess: true };
      state.isNumberModalVisible = true;
      state.numberModalType = 'NewNumber';
      // An answer without data makes this undefined, so a number reserved earlier doesn't linger
      // in the order.
      state.orderState.ReservedMsisdn = data?.msisdn;
    },
    failed(state) {
      state.reserveMsisdnState.isLoading = false;
    },
  }),

  checkMsisdnReducer: onRequest(families.checkMsisdn, {
    start(state) {
      state.checkMsisdnState.isLoading = true;
    },
    success(state) {
      // The answer's data aren't kept: success itself is the result, and it shows only in the
      // dialog that opens.
      state.checkMsisdnState.isLoading = false;
      state.isNumberModalVisible = true;
      state.numberModalType = 'MnpNumber';
    },
    failed(state) {
      state.checkMsisdnState.isLoading = false;
    },
  }),

  getSmsCodeReducer: onRequest(families.getSmsCode, {
    start(state) {
      state.getSmsCodeState = { isLoading: true, isError: false, data: null };
    },
    success(state, { data }) {
      state.getSmsCodeState = { isLoading: false, isError: false, data };
    },
    failed(state, { data }) {
      // A refusal may carry data, and they are kept; after a failure `data` is null.
      state.getSmsCodeState = { isLoading: false, isError: true, data };
    },
  }),

  verifySmsCodeReducer: onRequest(families.verifySmsCode, {
    start(state) {
      // `isSuccess` has three values: true for an accepted code, false for one not accepted, null
      // while there is no verdict. Starting anew returns it to null.
      state.verifySmsCodeState = { isLoading: true, isError: false, isSuccess: null };
    },
    success(state, { data }) {
      // The request can succeed while the code doesn't: data of false or null give `isError:
      // false` with `isSuccess: false`.
      state.verifySmsCodeState = { isLoading: false, isError: false, isSuccess: data === true };
    },
    failed(state, { outcome }) {
      // Only a refusal says anything about the code.
      const isSuccess = outcome === 'error' ? false : null;
      state.verifySmsCodeState = { isLoading: false, isError: true, isSuccess };
    },
  }),
};
