/*
 * Draws one line of a settings list and picks its form from two optional props. Without `onPress`
 * it is a plain view; with it the whole line is pressable and ends in a switch when `isOn` is
 * given, otherwise in a chevron. The row keeps no state: the caller owns `isOn` and changes it
 * through `onPress`.
 */
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { StyledSwitch } from '@/components/controls/StyledSwitch';
import { ChevronRightSvg } from '@/components/pictures/drawings';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

interface SettingRowProps {
  icon: ReactElement;
  title: string;
  /** A row without it only tells something. */
  onPress?: () => void;
  /** Makes the row a switch. */
  isOn?: boolean;
  /**
   * Counts only for a pressable row that is no switch.
   */
  hasChevron?: boolean;
  testID: string;
}

/** A line of the settings, pressed anywhere. */
export function SettingRow({
  icon,
  title,
  onPress,
  isOn,
  hasChevron = true,
  testID,
}: SettingRowProps) {
  const content = (
    <>
      <View style={styles.icon}>{icon}</View>
      <TextStyled style={styles.title} testID={testId(testID, 'Title')}>
        {title}
      </TextStyled>
    </>
  );
  if (!onPress) {
    return (
      <View style={styles.row} testID={testID}>
        {content}
      </View>
    );
  }
  // Compared with undefined, not tested for truth, so that `isOn={false}` still gives a switch,
  // turned off, and not a button with a chevron.
  const isSwitch = isOn !== undefined;
  return (
    <Pressable
      accessibilityLabel={title}
      accessibilityRole={isSwitch ? 'switch' : 'button'}
      aria-checked={isOn}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={testID}
    >
      {content}
      {isSwitch && <StyledSwitch value={isOn} />}
      {!isSwitch && hasChevron && <ChevronRightSvg />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 8,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  // The drawings differ in width, the titles stand in one line.
  icon: { width: 24, alignItems: 'center' },
  title: { flex: 1 },
  pressed: { opacity: 0.5 },
});
