/*
 * Renders one screen from each of four flows and reads the progress its bar announces, to show
 * that the kind of identity document changes the number of steps in all of them alike.
 */
import { screen } from '@testing-library/react-native';
import { AmountSIMInOrderScreen } from '@/screens/eshop-orders/hand-out/AmountSIMInOrderScreen';
import { StepFrame } from '@/screens/home-internet/wizard/frame/StepFrame';
import { VsmStepFrame } from '@/screens/partner-broadband/frame/VsmStepFrame';
import { openScreen } from '@/testing/openScreen';
import { inSale } from '@/testing/sale';
import { SaleFrame } from './SaleFrame';

const titles = { headerTitle: '', mainTitle: '', testID: 'Frame' };

/**
 * `step` and `steps` are what is expected for a client without a Russian passport.
 */
const flows = {
  sale: { Frame: () => <SaleFrame step="document" />, step: 3, steps: 8 },
  handOut: { Frame: AmountSIMInOrderScreen, step: 1, steps: 4 },
  homeInternet: { Frame: () => <StepFrame {...titles} step={4} />, step: 4, steps: 9 },
  partner: { Frame: () => <VsmStepFrame {...titles} step="step2_tariffs" />, step: 2, steps: 6 },
};

test.each(Object.entries(flows))('a Russian passport adds a step to %s', (_, flow) => {
  const stepsWith = (typeId: number) => {
    const { ScreenInSale } = inSale(flow.Frame, { clientIdentityCard: { typeId } });
    const { unmount } = openScreen(ScreenInSale);
    // Read before the unmounting, while the bar is still there.
    const told = screen.getByRole('progressbar').props.accessibilityLabel;
    unmount();
    return told;
  };
  // Type 5 gives the base count and type 1 one more, while the current step stays: for `sale` 3 of
  // 8 becomes 3 of 9.
  expect(stepsWith(5)).toBe(`Шаг ${flow.step} из ${flow.steps}`);
  expect(stepsWith(1)).toBe(`Шаг ${flow.step} из ${flow.steps + 1}`);
});
