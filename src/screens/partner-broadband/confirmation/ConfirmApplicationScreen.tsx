/*
 * Reads the collected order back as label and value rows, and sends it when the button is pressed.
 * The rows come from summaryOf and the request from sendOrder, both fed the same vsmData from the
 * context. The result screen opens only after sendOrder answers true; otherwise this screen stays
 * and the order can be sent again.
 */
import { underLoader } from '@/app/store/underLoader';
import { Button } from '@/components/buttons/Button';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { ApplicationField } from '@/screens/home-internet/shared/ApplicationField';
import { VsmAnalyticsSteps } from '../frame/steps';
import { VsmStepFrame } from '../frame/VsmStepFrame';
import { useVsmNavigation } from '../routes';
import { useVsmContext } from '../VsmContext';
import { summaryOf } from './application';
import { sendOrder } from './sendOrder';

const ID = 'ConfirmApplicationScreen';

/** The order is read back to the client, and sent. */
export function ConfirmApplicationScreen() {
  const navigation = useVsmNavigation();
  const { vsmData } = useVsmContext();

  const send = () =>
    underLoader(async () => {
      // A false answer needs no message here, since sendOrder deals with that itself.
      if (!(await sendOrder(vsmData))) return;
      // No step stays beneath the result, so the order cannot be sent again.
      navigation.reset({ index: 0, routes: [{ name: 'ApplicationCreatedScreen' }] });
    });

  return (
    <VsmStepFrame
      headerTitle="Подтверждение заявки"
      mainTitle="Проверь данные в заявке"
      step={VsmAnalyticsSteps.Step6}
      testID={ID}
    >
      <FormPage foot={<Button onPress={send} testID={testId(ID, 'Send')} title="Отправить" />}>
        {summaryOf(vsmData).map(([label, value]) => (
          <ApplicationField key={label} label={label} lines={[value]} />
        ))}
      </FormPage>
    </VsmStepFrame>
  );
}
