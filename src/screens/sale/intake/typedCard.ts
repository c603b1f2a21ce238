import { PHONE_DIGITS } from '@/components/text/textFormatters';

export const ICC_LENGTH = 20;
const PUK_LENGTH = 8;

export enum TabSim {
  NumberAndPUK = 'NumberAndPUK',
  ICC = 'ICC',
}

/** The digits of the three fields. */
export type TypedCard = Record<'phoneNumber' | 'PUKcode' | 'IccValue', string>;

export const incompleteFields = ({ phoneNumber, PUKcode, IccValue }: TypedCard) => ({
  phoneNumber: phoneNumber.length !== PHONE_DIGITS,
  PUKcode: PUKcode.length !== PUK_LENGTH,
  IccValue: IccValue.length !== ICC_LENGTH,
});

/** What the open tab names a card by; nothing while it is incomplete, whatever the other one holds. */
export function identificationOf(typed: TypedCard, tab: TabSim) {
  const lacks = incompleteFields(typed);
  if (tab === TabSim.ICC) return lacks.IccValue ? undefined : { icc: typed.IccValue };
  if (lacks.phoneNumber || lacks.PUKcode) return undefined;
  return { msisdn: `7${typed.phoneNumber}`, puk: typed.PUKcode };
}

/** The fields to mark when nothing can be sent: those of the open tab, and what else might serve. */
export function wrongFields(typed: TypedCard, tab: TabSim) {
  const lacks = incompleteFields(typed);
  return {
    ...lacks,
    IccValue: lacks.IccValue && (tab === TabSim.ICC || (lacks.phoneNumber && lacks.PUKcode)),
  };
}
