/*
 * Holds the state of the call-back step: the typed fields, the chosen account and the fields
 * marked wrong. BackCallScreenComponent draws it and reports changes, the account choice and the
 * submit back here. Until then the typed values live only in this screen's form; a valid submit
 * copies them into the shared order and moves on to the visit date.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { useFormState } from '@/components/fields/formState';
import { trackVsm, VsmAnalyticsSteps } from '../frame/steps';
import type { VsmAccount } from '../model/answers';
import { newClientAccountId } from '../model/order';
import { useVsmNavigation } from '../routes';
import { useVsmContext } from '../VsmContext';
import { BackCallScreenComponent } from './BackCallScreenComponent';
import { type ContactField, emptyContact, withContact, wrongFieldsOf } from './contactFields';
import { newAccount, openAccounts, useVsmAccounts } from './useVsmAccounts';

const STEP = VsmAnalyticsSteps.Step4;

/** Whom the partner's operator calls back, and onto which account the services go. */
export function BackCallScreen() {
  const dispatch = useAppDispatch();
  const navigation = useVsmNavigation();
  const { vsmData, setVsmData } = useVsmContext();
  // Without a tariff the email is neither asked for nor checked.
  const emailNeeded = vsmData.fullTariffInfo?.emailNeeded ?? false;
  const accounts = useVsmAccounts();
  // Starts on the new contract, so the step can be finished even if no accounts come.
  const [selectedAccount, setSelectedAccount] = useState(newAccount);
  const form = useFormState(() => emptyContact);
  const [wrongFields, setWrongFields] = useState<ContactField[]>([]);

  const change = (field: ContactField, value: string) => {
    form.set((last) => ({ ...last, [field]: value }));
    // The red mark goes at the first change; whether the new value is right is checked at the next
    // submit.
    if (wrongFields.includes(field)) {
      setWrongFields((last) => last.filter((wrong) => wrong !== field));
    }
  };

  const select = (account: VsmAccount) => {
    setSelectedAccount(account);
    dispatch(hidePopupAction());
    const isNew = account.clientAccountId === newClientAccountId;
    trackVsm(STEP, isNew ? 'account_exists_create_new' : 'account_exists_select_current');
  };

  const submit = () => {
    const fields = form.get();
    // A field that turns red must not lie behind it.
    Keyboard.dismiss();
    const wrong = wrongFieldsOf(fields, emailNeeded);
    // Set even when empty, so marks from an earlier submit go away.
    setWrongFields(wrong);
    if (wrong.length > 0) return;
    setVsmData((order) => withContact(order, fields, selectedAccount.clientAccountId));
    trackVsm(STEP, 'continue');
    trackVsm(STEP, 'comment', fields.comment);
    navigation.navigate('VsmVisitDate');
  };

  return (
    <BackCallScreenComponent
      accounts={accounts}
      emailNeeded={emailNeeded}
      form={form}
      onChange={change}
      onOpenAccounts={openAccounts}
      onSelect={select}
      onSubmit={submit}
      selectedAccount={selectedAccount}
      wrongFields={wrongFields}
    />
  );
}
