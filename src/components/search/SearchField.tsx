import type { ComponentProps } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { TextInputDynamic } from '../fields/TextInputDynamic';
import { iconPlace } from '../fields/TextInputWithIcon';
import { icons } from '../pictures/icons';

/** A text field with a magnifying glass at its right end, which lets touches through. */
export const SearchField = (field: ComponentProps<typeof TextInputDynamic>) => (
  <View>
    <TextInputDynamic {...field} textInputStyle={iconPlace.besideIcon} />
    <View style={[iconPlace.icon, styles.untouched]}>
      <Image source={icons.SearchIcon} />
    </View>
  </View>
);

const styles = StyleSheet.create({ untouched: { pointerEvents: 'none' } });
