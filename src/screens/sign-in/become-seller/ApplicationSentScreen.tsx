/*
 * Confirms that an application was sent, with a text taken from the route, and resets navigation
 * to "Authorization" from its one button.
 */
import { reset } from '@/app/navigation/navigationService';
import { FullScreenInfo } from '@/components/page/FullScreenInfo';
import { icons } from '@/components/pictures/icons';
import { useSignInParams } from '../routes';

/** The application has arrived; the back end says what happens next. */
export function ApplicationSentScreen() {
  // Whoever opens this screen has to pass the description.
  const { description } = useSignInParams<'ApplicationSent'>();
  return (
    <FullScreenInfo
      buttons={[{ buttonTitle: 'Ясно, жду', onPress: () => reset('Authorization') }]}
      icon={icons.SuccessIcon}
      mainText={description}
      testID="ApplicationSentScreen"
      title="Твоя заявка отправлена"
    />
  );
}
