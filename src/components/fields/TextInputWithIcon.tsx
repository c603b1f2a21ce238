import type { ComponentProps } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { testId } from '../testId';
import { TextInputDynamic } from './TextInputDynamic';

interface TextInputWithIconProps extends ComponentProps<typeof TextInputDynamic> {
  /** Without it there is no button, for the time being. */
  icon: ImageSourcePropType | undefined;
  /** What a press on the icon does, for screen readers. */
  iconLabel: string;
  onPressIcon: () => void;
}

/** A text field with a button of its own at the right end. */
export const TextInputWithIcon = ({
  icon,
  iconLabel,
  onPressIcon,
  ...field
}: TextInputWithIconProps) => (
  <View>
    <TextInputDynamic {...field} textInputStyle={[iconPlace.besideIcon, field.textInputStyle]} />
    {icon && (
      <Pressable
        accessibilityLabel={iconLabel}
        accessibilityRole="button"
        // In a browser the press would take the focus from the field, and the keyboard with it.
        {...{ onMouseDown: (event: Event) => event.preventDefault() }}
        onPress={onPressIcon}
        style={({ pressed }) => [iconPlace.icon, pressed && iconPlace.pressed]}
        testID={testId(field.testID, 'Icon')}
      >
        <Image source={icon} />
      </Pressable>
    )}
  </View>
);

const ICON_PLACE = 52;

export const iconPlace = StyleSheet.create({
  besideIcon: { paddingRight: ICON_PLACE },
  icon: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: ICON_PLACE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.4 },
});
