/*
 * Two pressable icons with the same props, one with a visible title and one without. Both fade
 * while they are pressed.
 */
import { Image, type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';
import { TextStyled } from '@/components/text/TextStyled';

interface IconProps {
  icon: ImageSourcePropType;
  title: string;
  /**
   * Called without the press event, so a handler with optional parameters of its own does not
   * receive the event by mistake.
   */
  onPress: () => void;
}

/** An icon with its title beside it. */
export const IconLink = ({ icon, title, onPress }: IconProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => onPress()}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <Image source={icon} />
    <TextStyled style={styles.title} title>
      {title}
    </TextStyled>
  </Pressable>
);

/** An icon alone, as large as a thumb needs it; the title is for screen readers. */
export const IconButton = ({ icon, title, onPress }: IconProps) => (
  <Pressable
    accessibilityLabel={title}
    accessibilityRole="button"
    onPress={() => onPress()}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Image source={icon} />
  </Pressable>
);

/**
 * The link is as wide as its content, since flex-start keeps it from stretching, so the empty
 * space beside it does not react to taps.
 */
const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    minHeight: 44,
  },
  title: { fontSize: 15 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.4 },
});
