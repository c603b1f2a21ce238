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
  // The library leaves four points around an icon, and the labels then lack two.
  tabBarIconStyle: { height: 24, marginBottom: 2 },
  tabBarHideOnKeyboard: Platform.OS === 'android',
};
