/*
 * Shows the full-screen result page with an icon, a title, a text and two buttons. The first
 * button names no type and the second asks for `secondary`, so the default look stands beside the
 * chosen one.
 */
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';

export default function FullScreenInfoSection() {
  return (
    <FullScreenInfo
      buttons={[
        { buttonTitle: 'Продать ещё одну SIM-карту' },
        { buttonTitle: 'На главную', buttonType: 'secondary' },
      ]}
      icon={icons.SuccessIcon}
      isNeedConfirmData
      mainText="Договор отправлен клиенту на электронную почту"
      screenWrapper={{ headerTitle: 'Результат' }}
      title="SIM-карта продана"
    />
  );
}
