/*
 * Offers three ways to the support service: two phone lines and the chat. Both phone rows are
 * built by `call` from the configured numbers and share one extension. Each row's action goes
 * through `afterClosing`.
 */
import { makeCall } from '@/api/device/callsAndMessages';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { supportPhoneNumbers } from '@/app/config/supportPhoneNumbers';
import { navigate } from '@/app/navigation/navigationService';
import { icons } from '@/components/pictures/icons';
import { afterClosing } from '@/components/popups/afterClosing';
import { ActionsPopup } from './ActionsPopup';

const { kmrPhoneNumber, additionalPhoneNumber, mobilePhoneNumber } = supportPhoneNumbers;

/**
 * The row's text spells the extension out for reading, while the dialled text joins it with a
 * comma, which phones commonly take as a pause: the line is called first and the extension's
 * digits follow.
 */
const call = (title: string, number: string) => ({
  icon: icons.PhoneBlackIcon,
  title,
  text: `Позвонить на ${number}, доб. ${additionalPhoneNumber}`,
  onPress: afterClosing(() => makeCall(`${number}, ${additionalPhoneNumber}`)),
});

export const InternetOrdersSupportPopup = ({ testID }: { testID: string }) => (
  <ActionsPopup
    actions={[
      call('Абонентам Kumra', kmrPhoneNumber),
      call('Абонентам других операторов РФ', mobilePhoneNumber),
      {
        icon: icons.ChatTabbarSelectedIcon,
        title: 'Поддержка в чате',
        text: 'Написать в чат поддержки',
        onPress: afterClosing(() => navigate('Support')),
      },
    ]}
    name={POPUP_NAMES.INTERNET_ORDERS_SUPPORT_POPUP}
    testID={testID}
    title="Есть вопросы по заказу? Обратись в службу поддержки"
  />
);
