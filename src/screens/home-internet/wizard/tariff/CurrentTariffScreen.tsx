/*
 * Shows the client's present tariff and lets the seller choose another. On opening it requests the
 * tariffs, whose answer holds both the present one and the list to choose from. The choice is made
 * on PelorinChooseTariff, which calls back into `onSaveTariff`; that writes the order, and the row
 * then shows the new name.
 */
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import type { Tariff } from '../../model/answers';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import { SelectRow } from '../frame/SelectRow';
import { StepFrame } from '../frame/StepFrame';
import { useOnOpening } from '../frame/useOnOpening';
import { getOrderTariffId, saveDraft } from '../order';
import { useWizardNavigation } from '../routes';
import { prepareAgreement } from './agreement';
import { TariffCard } from './TariffCards';

const ID = 'CurrentTariffScreen';

/** For a client whose tariff is not known to go with home internet. */
export function CurrentTariffScreen() {
  const navigation = useWizardNavigation();
  const order = usePelorinContext();
  const answer = usePelorinState(({ availableTariffsState }) => availableTariffsState.data);
  const tariffId = usePelorinState(({ orderState }) => getOrderTariffId(orderState));
  // The order gives only the id, so the name is looked up in the answer. No match leaves the
  // placeholder in the row.
  const selectedTariff = answer?.AvailableTariffs?.find((one) => one.BillingRateId === tariffId);

  // An answer already in the store is used again when the screen is reopened.
  useOnOpening(() => {
    if (answer) return;
    const { SubscriberId, SubscriberBranchId, Msisdn, OrderRegionCode, UserName } =
      order.getState().orderState;
    const BranchId = SubscriberBranchId;
    order.getAvailableTariffs({ SubscriberId, BranchId, Msisdn, OrderRegionCode, UserName });
  });

  // Runs later, from another screen, so it reads the order at that moment and not as it was in
  // this render.
  const onSaveTariff = (tariff: Tariff) =>
    order.changeMainFormState({ Agreement: prepareAgreement(order.getState().orderState, tariff) });

  // A new tariff is not required here: the draft is saved and the wizard goes on either way.
  const goOn = () => {
    saveDraft(order);
    navigation.navigate('PelorinEquipment');
  };

  // The card needs a `BillingRateId`. An undefined `IsAvailableBroadbandAccess` shows as
  // available, since TariffCard takes `isOk` as true by default.
  return (
    <StepFrame headerTitle="Тариф" mainTitle="Текущий тариф" step={4} testID={ID}>
      <FormPage foot={<ButtonOneTap onPress={goOn} testID={testId(ID, 'Next')} title="Далее" />}>
        {answer?.BillingRateId ? (
          <TariffCard
            description={answer.Description}
            isOk={answer.IsAvailableBroadbandAccess}
            testID={testId(ID, 'TariffCard')}
            title={answer.RateName}
          />
        ) : null}
        <SelectRow
          onFocus={() => navigation.navigate('PelorinChooseTariff', { onSaveTariff })}
          placeholder="Выбор нового тарифа"
          testID={testId(ID, 'SelectRow')}
          title="Новый тариф"
          value={selectedTariff?.BillingRateName}
        />
      </FormPage>
    </StepFrame>
  );
}
