/*
 * Lays the order summary out as labelled blocks above a confirm button. The data arrives ready for
 * display, and what is decided here is which blocks appear.
 */
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { ApplicationField } from '../../shared/ApplicationField';
import { StepFrame } from '../frame/StepFrame';
import type { Summary } from './summary';

const ID = 'ConfirmScreen';

export function ConfirmScreenComponent({
  address,
  technology,
  equipment,
  msisdn,
  nickname,
  comment,
  onNextButtonPress,
}: Summary & { onNextButtonPress: () => void }) {
  // A block without lines is filtered out below, so a missing technology, an empty comment or an
  // empty equipment list leaves no bare label. Address, phone and nickname are wrapped
  // unconditionally: even an empty string makes one line, and the block stays. Labels also serve
  // as React keys and so must differ.
  const blocks = [
    { label: 'Адрес подключения', lines: [address] },
    { label: 'Услуга к подключению', lines: technology ? [technology] : [] },
    { label: 'Оборудование', lines: equipment },
    { label: 'Телефон', lines: [msisdn] },
    { label: 'Как обращаться', lines: [nickname] },
    { label: 'Комментарий мастеру', lines: comment ? [comment] : [] },
  ];
  return (
    <StepFrame
      headerTitle="Подтверждение заявки"
      mainTitle="Проверь данные заявки"
      step={8}
      testID={ID}
    >
      <FormPage
        foot={
          <ButtonOneTap
            onPress={onNextButtonPress}
            testID={testId(ID, 'Confirm')}
            title="Подтвердить"
          />
        }
      >
        {blocks
          .filter(({ lines }) => lines.length > 0)
          .map(({ label, lines }) => (
            <ApplicationField key={label} label={label} lines={lines} />
          ))}
      </FormPage>
    </StepFrame>
  );
}
