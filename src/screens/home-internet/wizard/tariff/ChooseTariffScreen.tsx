/*
 * Lets the seller pick one of the available tariffs and hands it back to the screen that opened
 * this one. The list is only read from the store here; CurrentTariffScreen requests it. A press on
 * a card changes local state alone, and the order changes when Save calls the function received
 * with the route.
 */
import { useState } from 'react';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import type { Tariff } from '../../model/answers';
import { usePelorinState } from '../../store/PelorinContext';
import { StepFrame } from '../frame/StepFrame';
import { useHandBack, useWizardParams } from '../routes';
import { ChooseTariffCard } from './TariffCards';

const ID = 'ChooseTariffScreen';

export function ChooseTariffScreen() {
  const { onSaveTariff } = useWizardParams<'PelorinChooseTariff'>();
  const handBack = useHandBack();
  const { data, isLoading } = usePelorinState(({ availableTariffsState }) => availableTariffsState);
  // Kept out of the order, so leaving without Save changes nothing there.
  const [selectedTariff, selectTariff] = useState<Tariff>();
  const tariffs = data?.AvailableTariffs ?? [];

  // Undefined until a card is pressed, so Save cannot run without a tariff.
  const foot = selectedTariff && (
    <ButtonOneTap
      onPress={() => handBack(() => onSaveTariff(selectedTariff))}
      testID={testId(ID, 'Save')}
      title="Сохранить"
    />
  );

  // The text about no tariffs waits for the loading to end. The chosen card is found by object
  // identity, not by name.
  return (
    <StepFrame headerTitle="Тариф" mainTitle="Выбери новый тариф" testID={ID}>
      <FormPage foot={foot}>
        <Loader showLoader={isLoading} />
        {!isLoading && tariffs.length === 0 && <TextStyled>Нет доступных тарифов</TextStyled>}
        {tariffs.map((tariff, index) => (
          <ChooseTariffCard
            active={tariff === selectedTariff}
            changeCost={tariff.СhangeTrplCost}
            description={tariff.Description}
            key={index}
            onPress={() => selectTariff(tariff)}
            price={tariff.CostMonthWithTax}
            testID={testId(ID, `Tariff${index}`)}
            title={tariff.BillingRateName}
          />
        ))}
      </FormPage>
    </StepFrame>
  );
}
