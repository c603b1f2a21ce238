/*
 * Shows that the application was made and leaves for the main screen, by the button or the back
 * key alike. Both go through goHome, so the two ways out cannot drift apart.
 */
import { reset } from '@/app/navigation/navigationService';
import { useBackKey } from '@/app/navigation/useBackKey';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';

const goHome = () => reset('MainScreen');

export function ApplicationCreatedScreen() {
  useBackKey(goHome);

  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Готово', onPress: goHome }]}
      icon={icons.SuccessIcon}
      mainText="Клиенту придет SMS с информацией о заявке. В течение часа с ним свяжется оператор Весмара для уточнения деталей подключения."
      screenWrapper={{ headerTitle: 'Результат', hideButtons: true }}
      testID="ApplicationCreatedScreen"
      title="Заявка создана"
    />
  );
}
