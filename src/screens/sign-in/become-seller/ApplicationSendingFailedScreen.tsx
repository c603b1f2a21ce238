/*
 * Tells the user that the application could not be sent; its one button resets navigation to
 * "Authorization" instead of returning to the form.
 */
import { reset } from '@/app/navigation/navigationService';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';

export const ApplicationSendingFailedScreen = () => (
  <FullScreenInfo
    buttons={[{ buttonTitle: 'Закрыть', onPress: () => reset('Authorization') }]}
    icon={icons.SmthWentWrongIcon}
    mainText="Произошел технический сбой. Попробуй позже."
    testID="ApplicationSendingFailedScreen"
    title="Не удалось отправить заявку"
  />
);
