import {
  BottomTabBar,
  type BottomTabBarProps,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import {
  getFocusedRouteNameFromRoute,
  type NavigationState,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import { type ComponentType, memo, type ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useAppSelector } from '@/app/store/store';
import { TabContent, tabBarOptions } from '@/components/page/tabBar';
import { fonts } from '@/components/theme/fonts';
import type { TabRoutes } from './routes';

const Tab = createBottomTabNavigator();

type Route = RouteProp<ParamListBase>;

export interface TabOfApp {
  name: keyof TabRoutes;
  title: string;
  /** Asked for when the tab is first opened. */
  content: () => ComponentType;
  icon: { focused: ImageSourcePropType; idle: ImageSourcePropType };
  badge?: string;
  /** Lies on the icon while another tab is open. */
  idleMark?: ReactNode;
  onPress?: (route: Route) => void;
}

interface TabsProps {
  tabs: TabOfApp[];
  /** The screens on which the bar shows; deeper ones use the whole height. */
  rootScreens: string[];
}

/** Also while a screen lies over all tabs: the open one must be there when that goes. */
const isOpenTab = ({ routes, index }: NavigationState, { key }: Route) =>
  routes[index]?.key === key;

const isHidden = ({ state: { routes, index }, descriptors }: BottomTabBarProps) =>
  descriptors[routes[index]?.key ?? '']?.options.tabBarStyle === styles.hidden;

/** Every step of a sale would redraw the bar, which is out of sight then. */
const Bar = memo(BottomTabBar, (last, next) => isHidden(last) && isHidden(next));

/** The bar at the bottom of the screen with what it leads to, for sellers and dealers alike. */
export function Tabs({ tabs, rootScreens }: TabsProps) {
  const popup = useAppSelector(({ app }) => app.popup);
  const isBarShown = (route: Route) => {
    // A stack that has not moved yet names no screen: it is on its first.
    const screen = getFocusedRouteNameFromRoute(route);
    return !popup && (screen === undefined || rootScreens.includes(screen));
  };

  return (
    <Tab.Navigator
      screenLayout={({ route, children }) => (
        <TabContent isBarShown={isBarShown(route)}>{children}</TabContent>
      )}
      tabBar={(bar) => <Bar {...bar} />}
      screenOptions={{ ...tabBarOptions, headerShown: false, tabBarBadgeStyle: styles.badge }}
    >
      {tabs.map(({ name, title, content, icon, badge, idleMark, onPress }) => (
        <Tab.Screen
          getComponent={content}
          key={name}
          listeners={({ route }) => ({ tabPress: () => onPress?.(route) })}
          name={name}
          options={({ navigation, route }) => ({
            title,
            sceneStyle: isOpenTab(navigation.getState(), route) ? undefined : styles.behind,
            tabBarStyle: isBarShown(route) ? undefined : styles.hidden,
            tabBarBadge: badge,
            tabBarIcon: ({ focused }) => (
              <View>
                <Image source={focused ? icon.focused : icon.idle} />
                {!focused && idleMark}
              </View>
            ),
          })}
        />
      ))}
    </Tab.Navigator>
  );
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  // A browser draws the other tabs below the open one, where the keyboard would still find them.
  behind: { pointerEvents: 'none', ...{ visibility: 'hidden' } },
  badge: {
    // Clear of the icon, which two digits would hide.
    end: -12,
    fontFamily: fonts.KumraTextSansWebSHORTbold,
    fontSize: 10,
    color: colors.black,
    backgroundColor: colors.blue,
  },
});
