/*
 * Draws a pressable row of an icon and a title. What the drawing doesn't use, such as the press
 * handler and the test id, passes through the rest props to the button, so a new prop lands there
 * too unless it is taken out by name.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextStyled } from '@/components/text/TextStyled';

interface CardActionProps {
  icon: ImageSourcePropType;
  title: string;
  onPress: () => void;
  /** Grey, for what is seldom wanted. */
  isMuted?: boolean;
  testID?: string;
}

/** Something to do with the card whose facts stand above. */
export const CardAction = ({ icon, title, isMuted, ...button }: CardActionProps) => (
  <ButtonOneTap {...button}>
    <View style={styles.action}>
      <Image source={icon} />
      <TextStyled style={[styles.title, isMuted && styles.muted]} title>
        {title}
      </TextStyled>
    </View>
  </ButtonOneTap>
);

/**
 * The title may shrink, so a long one wraps beside the icon.
 */
const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  title: { flexShrink: 1, fontSize: 15 },
  muted: { color: colors.gray },
});
