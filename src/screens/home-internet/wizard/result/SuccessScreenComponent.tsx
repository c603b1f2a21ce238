/*
 * Shows how the final save stands: a loader while it runs, then either the created order's number
 * or an error, with one button that the parent gives its meaning.
 */
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { style } from '@/components/theme/style';

const ID = 'SuccessScreen';
/**
 * Shared by both views, so the header stays the same when the loader gives way to the outcome.
 */
const FRAME = { headerTitle: 'Результат', hideButtons: true };

interface SuccessScreenComponentProps {
  orderNumber: string;
  isLoading: boolean;
  isSuccess: boolean;
  ErrorMessage: string;
  onPressButton: () => void;
}

export function SuccessScreenComponent(props: SuccessScreenComponentProps) {
  // Loading comes first, since isSuccess is false until an answer is in and would show an error
  // too early.
  if (props.isLoading) {
    return (
      <ScreenWrapper {...FRAME} testID={ID}>
        <Loader containerStyle={style.container} showLoader />
      </ScreenWrapper>
    );
  }
  // An empty ErrorMessage leaves just the error title.
  const outcome = props.isSuccess
    ? {
        icon: icons.SuccessIcon,
        title: `Заявка ${props.orderNumber} создана`,
        mainText:
          'Клиенту придет SMS с информацией о заявке. В течение часа с ним свяжется оператор для уточнения деталей подключения.',
      }
    : { icon: icons.SmthWentWrongIcon, title: 'Ошибка', mainText: props.ErrorMessage };
  return (
    <FullScreenInfo
      {...outcome}
      buttons={[{ buttonTitle: 'Готово', onPress: props.onPressButton }]}
      screenWrapper={FRAME}
      testID={ID}
    />
  );
}
