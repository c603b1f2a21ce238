import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { Platform } from 'react-native';
import { colors } from '@/app/config/colors';
import { fonts } from '@/components/theme/fonts';

/** The look of the tab bar, shared by sellers and dealers. */
export const tabBarOptions: BottomTabNavigationOptions = {
  tabBarActiveTintColor: colors.black,
  tabBarInactiveTintColor: colors.gray,
  tabBarLabelStyle: {
    fontFamily: fonts.KumraTextSansWebSHORT,
    fontSize: 10,
    letterSpacing: 0,
  },
  // The library's own margins leave the labels two points too few.
  tabBarItemStyle: { paddingVertical: 3 },
  tabBarHideOnKeyboard: Platform.OS === 'android',
};
