/*
 * Builds the list of accounts to connect the services to, one row for each, on top of ChoicePopup.
 * It neither keeps the choice nor closes itself; a tap only reports the account through onSelect.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ApplicationField } from '@/screens/home-internet/shared/ApplicationField';
import { ChoicePopup } from '../frame/ChoicePopup';
import type { VsmAccount } from '../model/answers';
import { newClientAccountId } from '../model/order';

interface VsmAccountsPopupProps {
  accounts: VsmAccount[];
  selectedAccount: VsmAccount;
  onSelect: (account: VsmAccount) => void;
  testID?: string;
}

/**
 * The new contract's id already reads as a label; other ids get words before them, such as
 * 'Лицевой счет 850'.
 */
const labelOf = ({ clientAccountId }: VsmAccount) =>
  clientAccountId === newClientAccountId ? clientAccountId : `Лицевой счет ${clientAccountId}`;

export const VsmAccountsPopup = (props: VsmAccountsPopupProps) => (
  <ChoicePopup
    advice="Узнай у клиента, какой договор заключен на его имя по адресу подключения."
    name={POPUP_NAMES.VSM_ACCOUNTS_POPUP}
    rows={props.accounts.map((account) => ({
      face: <ApplicationField label={labelOf(account)} lines={[account.clientName]} />,
      isMarked: account.clientAccountId === props.selectedAccount.clientAccountId,
      onPress: () => props.onSelect(account),
    }))}
    testID={props.testID}
    title="Подключить на действующий договор?"
  />
);
