/*
 * Draws the two buttons of the order screen that bring in a card, one to add and one to scan
 * again. Both fill in the same box of icon, title and optional hint, so a change of look is made
 * once. Neither decides anything about the order: a press goes straight to the handler from the
 * props.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { SIM_LIMIT_TEXT } from '../model/simVocabulary';
import { saleLook } from './saleLook';

interface OrderButtonProps {
  icon: ImageSourcePropType;
  title: string;
  hint?: string;
  onPress: () => void;
  testID: string;
}

/**
 * What is left in `button` after the looks are taken out, `onPress` and `testID`, goes on to
 * `ButtonOneTap`.
 */
const OrderButton = ({ icon, title, hint, ...button }: OrderButtonProps) => (
  <ButtonOneTap {...button} buttonStyle={[saleLook.box, styles.button]}>
    <Image source={icon} />
    <View style={style.container}>
      <TextStyled style={style.textTitle}>{title}</TextStyled>
      {hint ? <TextStyled style={saleLook.hint}>{hint}</TextStyled> : null}
    </View>
  </ButtonOneTap>
);

/**
 * The limit is shown here but not counted, so whoever renders the button has to keep to it.
 */
export const AddSimButton = (props: { onAddSimPress: () => void; testID: string }) => (
  <OrderButton
    hint={SIM_LIMIT_TEXT}
    icon={icons.AddIcon}
    onPress={props.onAddSimPress}
    testID={props.testID}
    title="Добавить SIM"
  />
);

/**
 * Has no hint, so only the title stands beside the icon.
 */
export const ScanSimButton = (props: { onScanSimPress: () => void; testID: string }) => (
  <OrderButton
    icon={icons.PhotoIcon}
    onPress={props.onScanSimPress}
    testID={props.testID}
    title="Сканировать повторно"
  />
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
