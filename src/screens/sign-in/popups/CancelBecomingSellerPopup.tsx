/*
 * Offers two ways out of the popup: the primary button only hides it, while the other hides it and
 * then puts the first sign-in screen in place of the routes.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { reset } from '@/app/navigation/navigationService';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';

/** Asks whether a half-filled application shall really be thrown away. */
export function CancelBecomingSellerPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  const close = () => dispatch(hidePopupAction());
  return (
    <Popup
      name={POPUP_NAMES.CANCEL_BECOMING_SELLER}
      testID={testID}
      twoButtonsMode={{
        mainText: 'Хочешь прервать заполение?\nАнкета будет удалена.',
        primaryButton: { text: 'Нет, продолжить', onPress: close },
        secondaryButton: {
          text: 'Удалить анкету',
          onPress: () => {
            // The popup is kept in the store, apart from the routes, so it is hidden by an action
            // of its own before they are replaced.
            close();
            reset('Authorization');
          },
        },
      }}
    />
  );
}
