/*
 * Puts the page wrapper on real stack screens, one for each entry of a table of props, so that
 * header, progress bar, closing popup and messages can be tried with navigation around them. The
 * screens share their content: buttons that dispatch messages to the store, a text field, and
 * buttons that lead to the frames. A name in the table is route name, React key and button title
 * at once.
 */
import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { TextInput } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { ScreenWrapper, type ScreenWrapperProps } from '@/components/page/ScreenWrapper';
import { Popup } from '@/components/popups/Popup';
import { State, States } from '../States';

/**
 * Route names are plain strings here, as they come from the keys of FRAMES, and no route takes
 * parameters.
 */
const Stack = createNativeStackNavigator<Record<string, undefined>>();

/**
 * 82 characters nine times make 738, far more than a message of one line.
 */
const PAGE_OF_TEXT =
  'java.lang.NullPointerException at SellerController.get(SellerController.java:118) '.repeat(9);

/**
 * The order matters: with no initial route named, the stack starts on the first entry.
 */
const FRAMES: Record<string, ScreenWrapperProps> = {
  'First screen': { headerTitle: 'Первый экран' },
  'Step of a sale': {
    headerTitle: 'Продажа SIM-карты',
    mainTitle: 'Проверь данные клиента',
    progressBar: { currentStep: 3, totalSteps: 8 },
    closingPopupName: POPUP_NAMES.CANCEL_SIM_SELLING,
  },
  'Black bar': {
    headerTitle: 'Чёрная шапка с очень длинным заголовком экрана',
    invertedColor: false,
  },
  'Banner at the top': { headerTitle: '' },
  'No buttons': { headerTitle: 'Без кнопок', hideButtons: true },
};

/**
 * Both buttons just hide the popup, so neither leaves the screen. The name has to equal the
 * closingPopupName of the frame that is to open it.
 */
function ClosingPopup() {
  const dispatch = useAppDispatch();
  const close = () => dispatch(hidePopupAction());
  return (
    <Popup
      name={POPUP_NAMES.CANCEL_SIM_SELLING}
      twoButtonsMode={{
        mainText: 'Ты хочешь прекратить оформление договора?',
        primaryButton: { text: 'Продолжить оформление', onPress: close },
        secondaryButton: { text: 'Прекратить оформление договора', onPress: close },
      }}
    />
  );
}

/**
 * The popup and the testID come after the spread, so they hold for each frame whatever the table
 * says.
 */
function Frame(props: ScreenWrapperProps) {
  const navigation = useNavigation<{ navigate(name: string): void; goBack(): void }>();
  const dispatch = useAppDispatch();
  return (
    <ScreenWrapper {...props} closingPopup={<ClosingPopup />} testID="ScreenWrapper">
      <States>
        <State name="Messages">
          <Button
            onPress={() =>
              dispatch(
                showErrorMessageAction('Что-то пошло не так. Попробуй повторить запрос позднее'),
              )
            }
            title="Error"
          />
          <Button
            onPress={() => dispatch(showErrorMessageAction(PAGE_OF_TEXT))}
            title="Error of a server"
          />
          <Button
            onPress={() =>
              dispatch(
                showErrorMessageAction({
                  errorMessage: 'Промокод скопирован',
                  errorMessageColor: colors.infoMessage,
                }),
              )
            }
            title="Confirmation"
          />
          <Button
            onPress={() => {
              // The message is in the store before the screen closes, which leaves it to the
              // screen beneath to show it.
              dispatch(showErrorMessageAction('Сообщение для экрана ниже'));
              navigation.goBack();
            }}
            title="Error and back"
          />
        </State>
        <State name="Field">
          <TextInput accessibilityLabel="Поле" placeholder="Поле" />
        </State>
        <State name="Other frames">
          {Object.keys(FRAMES).map((name) => (
            <Button
              key={name}
              onPress={() => navigation.navigate(name)}
              title={name}
              type="blackStroke"
            />
          ))}
        </State>
      </States>
    </ScreenWrapper>
  );
}

/**
 * The stack's own header is off, or it would stand above the one that the wrapper gets its
 * headerTitle for.
 */
export default function ScreenWrapperSection() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {Object.entries(FRAMES).map(([name, props]) => (
        <Stack.Screen key={name} name={name}>
          {() => <Frame {...props} />}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}
