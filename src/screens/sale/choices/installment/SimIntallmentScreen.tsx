/*
 * Lets the seller choose how a card's tariff is paid, and saves the choice to the card. The route
 * brings the card's index, balance and tariff; the plans come from the shared catalogue under the
 * tariff's id. The selected type is held as a name and looked up among the plans at each render,
 * which decides whether the two payments are shown. Nothing reaches the card before the button is
 * pressed.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { chosenPlan } from '../../catalogue/plans';
import type { InstallmentPlan } from '../../model/catalogue';
import { AmountLine } from '../../order/AmountLine';
import { saleLook } from '../../order/saleLook';
import { useESimDataContext } from '../../shared/ESimDataContext';
import { useCardChoice } from '../useCardChoice';
import { InstallmentChooseComponent } from './InstallmentChooseComponent';
import { offeredTypes, planDetails, planOfType } from './installmentChoice';

const SCREEN = 'SimIntallmentScreen';

/**
 * The dates count from the day of rendering. With ten days to pay, 25 January gives the night from
 * 04.02 to 05.02, and the warning names the later date.
 */
function Payments({ plan }: { plan: InstallmentPlan }) {
  const { firstPayment, secondPayment, remainingDateFrom, remainingDateTo } = planDetails(plan);
  return (
    <>
      <TextStyled>Спишется со счета:</TextStyled>
      <AmountLine amount={firstPayment} hint="сегодня" isBold title="Первый платеж" />
      <AmountLine
        amount={secondPayment}
        hint={`в ночь с ${remainingDateFrom} на ${remainingDateTo}`}
        isBold
        title="Остаток"
      />
      <TextStyled style={[saleLook.box, saleLook.hint]}>
        {`Если клиент не успеет внести остаток до ${remainingDateTo}, то номер будет блокирован из-за нехватки средств.`}
      </TextStyled>
    </>
  );
}

/** Shows and sets how a card's tariff is paid in two parts. */
export function SimIntallmentScreen() {
  const { simIndex, simBalance, installmentSet, tariffData } =
    useSellerParams<'SimIntallmentScreen'>();
  const { sim, choose } = useCardChoice(simIndex);
  // A failed request (null) and one without an answer both count as no plans. Paying at once is
  // then the only type, or there is none if the card already has a plan.
  const plans = useESimDataContext().installments[tariffData.id] ?? [];
  // Worked out at the first render and then kept, so the cards don't change under the seller's
  // finger.
  const [types] = useState(() => offeredTypes(plans, simBalance, installmentSet));
  // The card's own plan comes first. Otherwise the last offered type is preselected, and an empty
  // offer selects nothing.
  const [selected, setSelected] = useState(sim?.installmentPlan?.name ?? types.at(-1));
  const plan = planOfType(plans, selected);

  // For paying at once `plan` is undefined, and `installmentPlan` is passed on as undefined rather
  // than left out.
  const save = () => choose(() => ({ installmentPlan: plan && chosenPlan(plan) }));

  return (
    <ScreenWrapper
      backButton
      disableTouchable
      headerTitle="Рассрочка платежа"
      invertedColor={false}
      isShowRightButton={false}
      testID={SCREEN}
    >
      <InstallmentChooseComponent
        onSelect={setSelected}
        selected={selected}
        testID={testId(SCREEN, 'InstallmentChooseComponent')}
        types={types}
      />
      <FormPage
        foot={<ButtonOneTap onPress={save} testID={testId(SCREEN, 'SaveButton')} title="Выбрать" />}
      >
        <View style={saleLook.box}>
          <TextStyled style={saleLook.hint}>Выбранный тариф</TextStyled>
          <AmountLine amount={tariffData.price} isBold title={tariffData.name} />
        </View>
        {plan && <Payments plan={plan} />}
      </FormPage>
    </ScreenWrapper>
  );
}
