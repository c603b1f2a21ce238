import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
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
            <View key={label} style={styles.block}>
              <TextStyled style={styles.label}>{label}</TextStyled>
              {lines.map((line, index) => (
                <TextStyled key={index}>{line}</TextStyled>
              ))}
            </View>
          ))}
      </FormPage>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4 },
  label: { fontSize: 12, color: colors.gray },
});
