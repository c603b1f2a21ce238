/*
 * Asks for the number of a head account and reserves one card of the order under it. On success,
 * and also when the reservation fails, the seller goes on to the order; only an unknown account
 * keeps the screen open for another try. Going back takes the card out of the order.
 */
import { useState } from 'react';
import { useSellerNavigation, useSellerParams } from '@/app/navigation/sellerRoutes';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { useSale } from '../model/sellSimClientDataContext';
import { SaleFrame } from '../shared/SaleFrame';
import { reserveCard } from './reserveCard';

const SCREEN = 'HeadClientAccountRequestScreen';

function HeadAccountForm({ icc }: { icc?: string }) {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const sale = useSale();
  const [account, setAccount] = useState('');

  const submit = async () => {
    // Looked up at the press, so that it reflects the order as it is now. With no such card the
    // outcome is an empty object, which carries no flags and leads straight to the order.
    const card = sale.sims().find((sim) => sim.icc === icc);
    // The seller may have taken the card out of the order, and come back here.
    const outcome = card ? await underLoader(() => reserveCard(card, account)) : {};
    // No outcome means there is nothing to act on, and a sale that ended during the wait must not
    // open its order.
    if (!outcome || !sale.isRunning()) return;
    const { isUnknownAccount, hasFailed, mainClientName } = outcome;
    // The order opens as after a success, and would not tell the one from the other.
    if (hasFailed) dispatch(showErrorMessageAction('Не удалось закрепить SIM-карту за ГК ЛС'));
    // The typed number stays in the field for correction.
    if (isUnknownAccount) dispatch(showErrorMessageAction('Введен некорректный номер ГК ЛС'));
    else navigation.navigate('SimsInOrder', { mainClientName, addFirstSim: false }, { pop: true });
  };

  const takeBack = () => {
    // A second press while the screen is already leaving would otherwise go back one screen too
    // far.
    if (!navigation.isFocused()) return;
    // Without an icc no card is removed.
    sale.setSims((sims) => sims.filter((sim) => !icc || sim.icc !== icc));
    navigation.goBack();
  };

  return (
    <SaleFrame
      backButton
      backButtonAction={takeBack}
      disableTouchable
      headerTitle="Информация о сертификате"
      invertedColor={false}
      mainTitle="Какой номер головного лицевого счета?"
      step="order"
      testID={SCREEN}
    >
      <FormPage
        foot={
          <ButtonOneTap
            disabled={account === ''}
            onPress={submit}
            testID={testId(SCREEN, 'SubmitButton')}
            title="Далее"
          />
        }
      >
        <TextInputDynamic
          fieldTitle="Номер ГК ЛС"
          keyboardType="number-pad"
          onChangeText={setAccount}
          testID={testId(SCREEN, 'Account')}
          value={account}
        />
      </FormPage>
    </SaleFrame>
  );
}

/** Where a business card is reserved under its client's account; each card begins with an empty field. */
export const HeadClientAccountRequestScreen = withScreenshotProtection(function HeadAccount() {
  const { icc } = useSellerParams<'HeadClientAccountRequestScreen'>();
  // Another icc changes the key, so React mounts a new form and the account typed for the previous
  // card is dropped.
  return <HeadAccountForm icc={icc} key={icc} />;
});
