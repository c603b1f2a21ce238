import type { AddressRecord, AddressType, LevelLists } from '../model/address';
import type { OrderSaveResult } from '../model/answers';
import type { PersonalFormChange } from './rules/document';
import type { MainFormChange } from './rules/mainForm';
import type {
  AutoActions,
  NumberModalTypes,
  OrderLoadingStatus,
  OrderStoreState,
  StateStatus,
} from './state';

export interface Action<Payload = unknown> {
  type: string;
  payload: Payload;
}

/** Writes into a working copy of the state. */
export type Reducer = (state: OrderStoreState, action: Action) => void;

export function actionOf<Payload = void>(name: string) {
  const type = `broadband/${name}`;
  const isOwn = (action: Action): action is Action<Payload> => action.type === type;
  return Object.assign((payload: Payload): Action<Payload> => ({ type, payload }), {
    /** Gives the reducer that takes this action and lets all others pass. */
    on:
      (reduce: (state: OrderStoreState, payload: Payload) => void): Reducer =>
      (state, action) => {
        if (isOwn(action)) reduce(state, action.payload);
      },
  });
}

/** The actions that need no request, by the names of their operations. */
export const actions = {
  changeMainFormState: actionOf<MainFormChange>('CHANGE_MAIN_FORM'),
  changePersonalForm: actionOf<PersonalFormChange>('CHANGE_PERSONAL_FORM'),
  changeReasonsState: actionOf<Partial<OrderStoreState['reasonsState']>>('CHANGE_REASONS_FORM'),
  changeContextState: actionOf<Partial<OrderStoreState>>('CHANGE_CONTEXT_STATE'),
  changeAddressState: actionOf<AddressRecord>('CHANGE_ADDRESS_STATE'),
  changeSuggestionsState: actionOf<{ addressType: AddressType; data: LevelLists | null }>(
    'CHANGE_SUGGESTIONS_STATE',
  ),
  changeAutoActionsState: actionOf<Partial<AutoActions>>('CHANGE_AUTO_ACTIONS_STATE'),
  setConstructorPrice: actionOf<number>('RECALCULATE_FULL_PRICE'),
  changeTariffModalVisibility: actionOf<boolean>('CHANGE_TARIFF_MODAL_VISIBILITY'),
  changeNumberModalVisibility: actionOf<boolean>('CHANGE_NUMBER_MODAL_VISIBILITY'),
  changeNumberModalType: actionOf<NumberModalTypes>('CHANGE_NUMBER_MODAL_TYPE'),
  changeEquipmentModalVisibility: actionOf<boolean>('CHANGE_EQUIPMENT_MODAL_VISIBILITY'),
  changeOrderLoadingStatus: actionOf<OrderLoadingStatus>('CHANGE_ORDER_LOADING_STATUS'),
  changeCheckAddressStatus: actionOf<StateStatus>('CHANGE_CHECK_ADDRESS_STATUS'),
  clearCheckAddressState: actionOf('CLEAR_CHECK_ADDRESS'),
  clearAgreement: actionOf('CLEAR_AGREEMENT'),
};

/** The answer to a save that a newer one has followed: only the order's id and status count. */
export const earlierSaveAnswered = actionOf<OrderSaveResult | null>('EARLIER_SAVE_ANSWERED');
