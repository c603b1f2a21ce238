import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { ReactNode } from 'react';
import { Platform, type TextStyle } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/app/config/colors';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';

const labelStyle: TextStyle = {
  fontFamily: fonts.KumraTextSansWebSHORT,
  fontSize: 10,
  letterSpacing: 0,
  textAlign: 'center',
  // Large type needs the room that the library leaves around each tab.
  marginHorizontal: -8,
  marginBottom: -5,
  maxWidth: '125%',
};

/** The look of the tab bar, shared by sellers and dealers. */
export const tabBarOptions: BottomTabNavigationOptions = {
  tabBarActiveTintColor: colors.black,
  tabBarInactiveTintColor: colors.gray,
  // In landscape the library would put the labels beside the icons, where they would overlap.
  tabBarLabelPosition: 'below-icon',
  tabBarLabelStyle: labelStyle,
  // iOS shows the label of a tab that is held down in large type, and reads its place among the others.
  tabBarAllowFontScaling: Platform.OS !== 'ios',
  // Elsewhere the library's own would grow without end.
  tabBarLabel:
    Platform.OS === 'ios'
      ? undefined
      : ({ color, children }) => (
          <TextStyled numberOfLines={1} style={[labelStyle, { color }]}>
            {children}
          </TextStyled>
        ),
  // The library leaves four points around an icon, and the labels then lack two.
  tabBarIconStyle: { height: 24, marginBottom: 2 },
  tabBarHideOnKeyboard: Platform.OS === 'android',
};

interface TabContentProps {
  isBarShown: boolean;
  children: ReactNode;
}

/** A tab's screens; above the bar they have no lower edge of the phone to keep clear of. */
export function TabContent({ isBarShown, children }: TabContentProps) {
  const insets = useSafeAreaInsets();
  return (
    <SafeAreaInsetsContext.Provider value={isBarShown ? { ...insets, bottom: 0 } : insets}>
      {children}
    </SafeAreaInsetsContext.Provider>
  );
}
