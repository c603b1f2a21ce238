import { type AddressChange, AddressTypes } from '../../model/address';
import { type OrderContact, type OrderRecord, type Person, personFields } from '../../model/order';
import type { OrderStoreState, SelectedTimeslot } from '../state';
import { processAddress } from './address';
import { type AgreementChange, processAgreement } from './agreement';
import { type FormDate, orderDateOf } from './days';
import { type EquipmentChange, processEquipments, processSpeedToTechnology } from './equipment';
import { namesOf, pick } from './fields';
import { processTimeslots } from './visit';

export const PersonFields = namesOf(personFields);

const commonFields = [
  'Msisdn',
  'SubscriberId',
  'SubscriberBranchId',
  'NickName',
  'ExpectedDateTime',
  'Comment',
  'SystemId',
  'ChannelId',
  'ContactPoint',
  'IsNewSubscriber',
  'IsMnp',
  'ReservedMsisdn',
  'MnpMsisdn',
  'OrderRegionCode',
  'UserName',
  'CreatedBy',
] as const;

/** A field that a change names without a value becomes absent; one that it doesn't name stays. */
export interface MainFormChange
  extends Pick<OrderRecord, (typeof commonFields)[number]>,
    Omit<Person, 'Birthday'>,
    AgreementChange,
    EquipmentChange,
    SelectedTimeslot {
  Birthday?: FormDate;
  /** Stored as `Contact`. */
  Contacts?: OrderContact[] | null;
  installationAddress?: AddressChange;
}

/** Who brings a number from another operator is a new subscriber. */
const processMainInfo = ({ IsMnp }: MainFormChange) =>
  IsMnp ? { IsMnp, IsNewSubscriber: true } : undefined;

const processCommonFields = (change: MainFormChange) => ({
  ...pick(change, commonFields),
  ...('Contacts' in change && { Contact: change.Contacts }),
});

function processPerson({ Person }: OrderRecord, change: MainFormChange) {
  const { Birthday, ...plain } = pick(change, PersonFields);
  return {
    Person: {
      ...Person,
      ...plain,
      ...('Birthday' in change && { Birthday: orderDateOf(Birthday) }),
    },
  };
}

/** The order after a change of its form; where two parts set one field, the later wins. */
export const processMainForm = (state: OrderStoreState, change: MainFormChange): OrderRecord => ({
  ...state.orderState,
  ...processMainInfo(change),
  ...processCommonFields(change),
  Address: processAddress(state, change, AddressTypes.Installation),
  ...processEquipments(state, change),
  ...processSpeedToTechnology(state, change),
  ...processPerson(state.orderState, change),
  ...processAgreement(state.orderState, change),
  ...processTimeslots(state, change),
});
