/*
 * Shows the kinds of sheet the kit offers: one, two or three buttons, a body of its own, picker
 * wheels, a long scrolling list and a second layer. The buttons at the top dispatch a show action
 * with a popup's name, and the sheets below, all mounted from the start, are matched to it by that
 * name. Their own buttons dispatch the hide action. The button titles and test ids are what the
 * popup tests search for, so they have to change together.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import {
  hidePopupAction,
  hideSecondaryPopupAction,
  showPopupAction,
  showSecondaryPopupAction,
} from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { DatePickerPopup } from '@/components/pickers/DatePickerPopup';
import { Popup } from '@/components/popups/Popup';
import { TextStyled } from '@/components/text/TextStyled';
import { State, States } from '../States';

/**
 * Twelve numbered lines, "1." to "12.", that make a tall body. The numbers keep the texts
 * different, which lets the body of its own use them as React keys.
 */
const LONG_TEXT = Array.from({ length: 12 }, (_, line) => `${line + 1}. Покажи клиенту договор.`);

export default function PopupSection() {
  const dispatch = useAppDispatch();
  // Hides the first layer whichever sheet is open, so one function can serve all of its buttons,
  // and the date picker's choice as well.
  const close = () => dispatch(hidePopupAction());
  // Builds the text and handler that the button modes take. Without a second argument the button
  // just closes the sheet; the one that opens the second layer passes its own handler.
  const button = (text: string, onPress: () => unknown = close) => ({ text, onPress });

  // "children" and "closeBySwipeInHeader" open the same sheet; the flag travels in the action, so
  // the way of swiping is decided at each opening. The text of the one-button sheet comes from its
  // action too. The second layer has its own pair of show and hide actions: its button must use
  // the secondary one, as `close` acts on the layer below. The long list repeats the twelve lines
  // three times, 36 in all, so its keys are indexes, because the texts are no longer unique.
  return (
    <View style={styles.page}>
      <States>
        <State name="Standard bodies">
          <Button
            onPress={() =>
              dispatch(
                showPopupAction({
                  name: POPUP_NAMES.BLOCKED_ADDRESS_FIELD_PRESSED,
                  popupText: 'Сначала заполни город',
                }),
              )
            }
            title="oneButtonMode"
          />
          <Button
            onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.CANCEL_SIM_SELLING }))}
            title="twoButtonsMode"
          />
          <Button
            onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.SUPPORT }))}
            title="threeButtonsMode"
          />
        </State>
        <State name="Own body">
          <Button
            onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.MNP_NUMBER_INFO }))}
            title="children"
          />
          <Button
            onPress={() =>
              dispatch(
                showPopupAction({ name: POPUP_NAMES.MNP_NUMBER_INFO, closeBySwipeInHeader: true }),
              )
            }
            title="closeBySwipeInHeader"
          />
          <Button
            onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.DATEPICKER }))}
            title="wheels"
          />
          <Button
            onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.VSM_SELECT_OPTION_POPUP }))}
            title="long list"
          />
        </State>
      </States>

      <Popup
        name={POPUP_NAMES.BLOCKED_ADDRESS_FIELD_PRESSED}
        oneButtonMode={{ button: button('Закрыть') }}
        testID="Popup.One"
      />
      <Popup
        name={POPUP_NAMES.CANCEL_SIM_SELLING}
        testID="Popup.Two"
        twoButtonsMode={{
          mainText: 'Ты хочешь прекратить оформление договора?',
          primaryButton: button('Продолжить оформление'),
          secondaryButton: button('Прекратить оформление договора'),
        }}
      />
      <Popup
        name={POPUP_NAMES.SUPPORT}
        testID="Popup.Three"
        threeButtonsMode={{
          mainText: 'Как тебе удобнее связаться с поддержкой?',
          primaryButton: button('Позвонить'),
          primarySecondButton: button('Открыть второй слой', () =>
            dispatch(showSecondaryPopupAction({ name: POPUP_NAMES.NEW_SIM })),
          ),
          secondaryButton: button('Отмена'),
        }}
        title="Поддержка"
      />
      <Popup name={POPUP_NAMES.MNP_NUMBER_INFO} testID="Popup.Own" title="Что сказать клиенту">
        <View style={styles.body}>
          {LONG_TEXT.map((text) => (
            <TextStyled key={text} style={styles.line}>
              {text}
            </TextStyled>
          ))}
          <Button onPress={close} title="Понятно" />
        </View>
      </Popup>
      <DatePickerPopup onSelectDate={close} />
      <Popup name={POPUP_NAMES.VSM_SELECT_OPTION_POPUP} title="Выбери услугу">
        <ScrollView style={styles.body}>
          {[...LONG_TEXT, ...LONG_TEXT, ...LONG_TEXT].map((text, index) => (
            <TextStyled key={index} style={styles.line}>
              {text}
            </TextStyled>
          ))}
        </ScrollView>
      </Popup>
      <Popup
        name={POPUP_NAMES.NEW_SIM}
        oneButtonMode={{
          mainText: 'Второй слой лежит над первым',
          button: button('Понятно', () => dispatch(hideSecondaryPopupAction())),
        }}
        testID="Popup.Second"
      />
    </View>
  );
}

/**
 * `body` and `line` serve both the sheet with its own body and the long list, so a change here
 * alters the height of the first, from which the pull tests work out their distances.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { padding: 16 },
  line: { marginBottom: 16 },
});
