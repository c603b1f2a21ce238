/*
 * Turns a list of tabs into pressable labels and reports the value of the pressed one. The active
 * tab is the owner's to keep: a press changes nothing here until activeTab comes back with the new
 * value. The same items go either into a plain row or into a sideways scroller.
 */
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/app/config/colors';
import { indexKey } from '../pictures/icons';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';

interface Tab<Value> {
  label: string;
  value: Value;
}

interface TabsProps<Value> {
  tabs: Tab<Value>[];
  /**
   * Compared with ===; when no tab has this value, none is underlined.
   */
  activeTab: Value;
  onChangeTab: (value: Value) => void;
  scrollEnabled?: boolean;
  tabsStyle?: StyleProp<ViewStyle>;
  singleTabStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A row of text tabs, the active one underlined. */
export function Tabs<Value extends string | number>({
  tabs,
  activeTab,
  onChangeTab,
  scrollEnabled = false,
  tabsStyle,
  singleTabStyle,
  testID,
}: TabsProps<Value>) {
  // Keys and test ids follow the place, counted from 0: the second tab is Tab1, whatever its
  // value.
  const items = tabs.map(({ label, value }, place) => {
    const isActive = value === activeTab;
    return (
      <Pressable
        accessibilityRole="tab"
        aria-selected={isActive}
        key={indexKey(place)}
        onPress={() => onChangeTab(value)}
        style={singleTabStyle}
        testID={testId(testID, `Tab${place}`)}
      >
        <View style={[styles.tab, isActive && styles.active]}>
          <TextStyled style={[styles.label, isActive && styles.activeLabel]}>{label}</TextStyled>
        </View>
      </Pressable>
    );
  });
  if (!scrollEnabled) {
    return (
      <View accessibilityRole="tablist" style={[styles.row, tabsStyle]} testID={testID}>
        {items}
      </View>
    );
  }
  // Here tabsStyle goes to the content inside the scroller, not to its frame, so padding scrolls
  // along with the tabs.
  return (
    <ScrollView
      accessibilityRole="tablist"
      contentContainerStyle={tabsStyle}
      horizontal
      showsHorizontalScrollIndicator={false}
      testID={testID}
    >
      {items}
    </ScrollView>
  );
}

/**
 * The margin lies outside the border, so the gap of 20 after a label has no line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // The line is as long as its label.
  tab: {
    alignSelf: 'flex-start',
    marginRight: 20,
    paddingBottom: 9,
    borderBottomWidth: 1,
    borderBottomColor: colors.gray,
  },
  active: { paddingBottom: 8, borderBottomWidth: 3, borderBottomColor: colors.black },
  label: { fontSize: 16, color: colors.gray },
  activeLabel: { color: colors.black, fontFamily: fonts.KumraTextSansWebSHORTbold },
});
