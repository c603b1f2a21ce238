import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { reset } from '@/app/navigation/navigationService';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { appLifecycle } from '@/platform/appLifecycle';

function goHome() {
  reset('MainScreen');
  return true;
}

export function ApplicationCreatedScreen() {
  const isInFront = useIsFocused();
  useEffect(() => (isInFront ? appLifecycle.onBackKey(goHome) : undefined), [isInFront]);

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
