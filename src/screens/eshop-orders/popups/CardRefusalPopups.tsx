/*
 * Tells the seller that a SIM card cannot go into an order, and why. Both exported popups are
 * built on Refusal and differ only in name and texts, so a change to its picture or layout reaches
 * both. They take no callback and hold no button of their own.
 */
import { Image, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { TextStyled } from '@/components/text/TextStyled';

interface RefusalProps {
  name: PopupName;
  title: string;
  text: string;
  testID?: string;
}

/**
 * The title is drawn in the body, under the picture, and not given to Popup as its title. The
 * accessibilityLabel therefore passes the same words to the popup for screen readers.
 */
const Refusal = ({ name, title, text, testID }: RefusalProps) => (
  <Popup accessibilityLabel={title} name={name} testID={testID}>
    <View style={styles.body}>
      <Image source={icons.SmthWentWrongIcon} />
      <TextStyled accessibilityRole="header" style={styles.title} title>
        {title}
      </TextStyled>
      <TextStyled style={styles.text}>{text}</TextStyled>
    </View>
  </Popup>
);

/** The back end has refused a card for an order. */
export const UnableToIssueSIMPopup = ({ testID }: { testID?: string }) => (
  <Refusal
    name={POPUP_NAMES.UNABLE_TO_ISSUE_SIM_POPUP}
    testID={testID}
    text="ICC карты зарегистрирован на другого дилера. Отсканируй другую SIM-карту."
    title="Эту SIM нельзя выдать клиенту"
  />
);

/** Another item of the order has this card already. */
export const ChooseAnotherSIMPopup = ({ testID }: { testID?: string }) => (
  <Refusal
    name={POPUP_NAMES.CHOOSE_ANOTHER_SIM_POPUP}
    testID={testID}
    text="Эта SIM уже готова к выдаче клиенту."
    title="Выбери другую SIM"
  />
);

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 10, marginHorizontal: 16, marginBottom: 24 },
  title: { textAlign: 'center' },
  text: { color: colors.gray, textAlign: 'center' },
});
