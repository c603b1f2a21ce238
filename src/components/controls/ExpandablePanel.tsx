/*
 * Shows a title row that opens and closes the content below it. The panel keeps the open state
 * itself; the owner can neither set it nor hear of it. Closed content is not mounted, so component
 * state inside it is lost on closing and starts anew at the next opening.
 */
import { type ReactNode, useState } from 'react';
import {
  Image,
  LayoutAnimation,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/app/config/colors';
import { icons } from '../pictures/icons';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';

interface ExpandablePanelProps {
  title: string;
  expandableContent: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A section that shows its content at a press on its title. */
export function ExpandablePanel({
  title,
  expandableContent,
  containerStyle,
  testID,
}: ExpandablePanelProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={[styles.panel, containerStyle]} testID={testID}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        hitSlop={16}
        onPress={() => {
          // Applies to the next layout change only, so it has to be set before the state that
          // causes that change, and again at each press.
          LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
          setOpen(!isOpen);
        }}
        style={styles.title}
        testID={testId(testID, 'Pressable')}
      >
        <TextStyled style={styles.text} testID={testId(testID, 'TextStyled')}>
          {title}
        </TextStyled>
        <Image source={isOpen ? icons.ChevronDownIcon : icons.ChevronRightBlackIcon} />
      </Pressable>
      {isOpen && expandableContent}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.veryLightGray,
    backgroundColor: colors.white,
  },
  title: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
});
