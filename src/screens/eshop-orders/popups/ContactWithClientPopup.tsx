/*
 * Gives the user four ways to reach the client of one order: a call, two ready-made SMS texts and
 * copying the number. The client's number is cleaned once, and the call, the messages and the copy
 * all use that same form, while the row's text shows it through `shownNumber`. The user's own
 * number comes from the store and goes only into the SMS that asks for a call back.
 */
import { makeCall, sendTemplateSMSmessage } from '@/api/device/callsAndMessages';
import { copyText } from '@/api/device/copyText';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useAppSelector } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { formatToNumbers, shownNumber } from '@/components/text/textFormatters';
import { ActionsPopup } from './ActionsPopup';

/**
 * `orderNumber` and `address` are used only inside the SMS texts, word for word; the popup itself
 * doesn't show them.
 */
interface ContactProps {
  orderNumber: string;
  clientPhone: string;
  address: string;
  testID: string;
}

export function ContactWithClientPopup({
  orderNumber,
  clientPhone,
  address,
  testID,
}: ContactProps) {
  // The single sign-on stores no number; the profile's may begin with the 7.
  const ownNumber = useAppSelector(({ persist, user }) =>
    formatToNumbers(persist.phoneNumber || user.userProfile.phoneNumber || '').slice(-10),
  );
  // Only a plus is put in front of these digits, so `clientPhone` has to bring its country code
  // along.
  const digits = formatToNumbers(clientPhone);
  const number = `+${digits}`;
  const sending = (text: string) => () => sendTemplateSMSmessage(number, text);

  return (
    <ActionsPopup
      actions={[
        {
          icon: icons.PhoneBlackIcon,
          title: 'Позвонить клиенту',
          text: `Звонок на номер ${shownNumber(digits)}`,
          // The arrow delays the call until the press; `sending` does the same for the SMS rows by
          // returning a handler.
          onPress: () => makeCall(number),
        },
        {
          icon: icons.SmsIcon,
          title: 'Отправить SMS для обратного звонка',
          onPress: sending(
            `Курьер Kumra не смог до вас дозвониться по заказу № ${orderNumber}. Пожалуйста, свяжитесь с ним по номеру +7${ownNumber}.`,
          ),
        },
        {
          icon: icons.SmsIcon,
          title: 'Отправить SMS «Буду через 15 минут»',
          onPress: sending(
            `Через 15 мин курьер привезет ваш заказ Kumra № ${orderNumber}. Адрес доставки: ${address}.`,
          ),
        },
        {
          icon: icons.CopyIcon,
          title: 'Скопировать номер телефона',
          onPress: () => copyText(number, 'Номер скопирован'),
        },
      ]}
      name={POPUP_NAMES.CONCTACT_WITH_CLIENT_POPUP}
      testID={testID}
      title="Нужно связаться к клиентом?"
    />
  );
}
