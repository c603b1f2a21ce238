/*
 * Shows the full-screen popup with one button and with two. A button dispatches the popup's name
 * together with the full-screen type, the popup of that name appears, and any of its own buttons
 * hides it again. The second popup carries a long text on purpose of measuring: the large type
 * test opens it by "Two buttons", finds it by its header and expects text and buttons to fit the
 * screen.
 */
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES, POPUP_TYPES, type PopupName } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { icons } from '@/components/pictures/icons';
import { PopupFullScreen } from '@/components/popups/PopupFullScreen';
import { State, States } from '../States';

export default function PopupFullScreenSection() {
  const dispatch = useAppDispatch();
  // Shared by the buttons of both popups: whatever their captions promise, they only close the
  // popup here.
  const onPress = () => dispatch(hidePopupAction());
  // Takes a name and returns the press handler. The outer call runs during rendering, so it must
  // not dispatch itself, or the popup would open without a press. The type goes along with the
  // name because the same action also opens ordinary sheets.
  const open = (name: PopupName) => () =>
    dispatch(showPopupAction({ name, type: POPUP_TYPES.FULLSCREEN }));
  // The top padding of 130 in the second popup takes height from its text, so raising it or
  // lengthening the text can push the last button out of view.
  return (
    <View style={styles.page}>
      <States>
        <State name="Standard bodies">
          <Button onPress={open(POPUP_NAMES.REGULA_DOWNLOAD_SUCCESS)} title="One button" />
          <Button onPress={open(POPUP_NAMES.BLOCKED_OUTLET)} title="Two buttons" />
        </State>
      </States>
      <PopupFullScreen
        fullScreenOneButtonsMode={{
          headerText: 'Все готово',
          mainText: 'Теперь документы клиента можно распознавать камерой',
          secondaryText: 'Базу не нужно скачивать снова',
          primaryButton: { text: 'Отлично', onPress },
        }}
        image={icons.SuccessIcon}
        name={POPUP_NAMES.REGULA_DOWNLOAD_SUCCESS}
        testID="PopupFullScreen.One"
      />
      <PopupFullScreen
        fullScreenTwoButtonsMode={{
          headerText: 'Торговая точка недействительна',
          mainText:
            'Торговой точки 1234 не существует, или ты в ней не зарегистрирован. Измени торговую точку или продолжай использовать приложение без функций обслуживания клиентов.',
          containerStyle: { paddingTop: 130 },
          primaryButton: { text: 'Изменить торговую точку', onPress },
          secondaryButton: { text: 'Продолжить без обслуживания', onPress },
        }}
        image={icons.SettingsIcon}
        name={POPUP_NAMES.BLOCKED_OUTLET}
        testID="PopupFullScreen.Two"
      />
    </View>
  );
}

/**
 * Lets the page fill the height it is given.
 */
const styles = StyleSheet.create({ page: { flex: 1 } });
