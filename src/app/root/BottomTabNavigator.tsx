import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  getFocusedRouteNameFromRoute,
  type NavigationState,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import type { ComponentType } from 'react';
import { Image, type ImageSourcePropType, Platform, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { UserRole } from '@/app/config/userRole';
import { reset } from '@/app/navigation/navigationService';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { TabContent, tabBarOptions } from '@/components/page/tabBar';
import { icons } from '@/components/pictures/icons';
import { hidePopup } from '@/components/popups/Popup';
import { TextStyled } from '@/components/text/TextStyled';
import { NewsStack } from '@/screens/news/NewsStack';
import { QivStack } from '@/screens/training-portal/QivStack';
import { WfmStackNavigator } from '@/screens/work-shifts/WfmStackNavigator';
import { PersonalAreaStackNavigator } from './PersonalAreaStackNavigator';
import { SupportStack } from './SupportStack';

const Tab = createBottomTabNavigator();

/** The screens on which the tab bar shows; deeper ones use the whole height. */
const rootScreens = [
  'MainScreen',
  'NewsMain',
  'Support',
  'Qiv',
  'QivMain',
  'QivStart',
  'WfmMainScreen',
  'WfmAuthScreen',
];

interface TabOfApp {
  name: string;
  title: string;
  /** Asked for when the tab is first opened. */
  content: () => ComponentType;
  icon: { focused: ImageSourcePropType; idle: ImageSourcePropType };
}

function tabsFor(isCourier: boolean, canWfm: boolean): TabOfApp[] {
  const main = {
    name: 'Main',
    title: isCourier ? 'Заказы' : 'Главное',
    content: () => PersonalAreaStackNavigator,
    icon: { focused: icons.MainScreenSelectedIcon, idle: icons.MainScreenIcon },
  };
  const support = {
    name: 'Support',
    title: 'Поддержка',
    content: () => SupportStack,
    icon: { focused: icons.ChatTabbarSelectedIcon, idle: icons.ChatTabbarIcon },
  };
  if (isCourier) return [main, support];
  const news = {
    name: 'News',
    title: 'Новости',
    content: () => NewsStack,
    icon: { focused: icons.NewsBlackIcon, idle: icons.NewsGrayIcon },
  };
  const trainingPortal = {
    name: 'Qiv',
    title: 'Развитие',
    content: () => QivStack,
    icon: { focused: icons.RocketBlackIcon, idle: icons.RocketGrayIcon },
  };
  const workShifts = {
    name: 'WFM',
    title: 'Смены',
    content: () => WfmStackNavigator,
    icon: { focused: icons.PlanningIcon, idle: icons.PlanningGrayIcon },
  };
  return [main, news, trainingPortal, support, ...(canWfm ? [workShifts] : [])];
}

/** Also while a screen lies over all tabs: the open one must be there when that goes. */
const isOpenTab = ({ routes, index }: NavigationState, { key }: RouteProp<ParamListBase>) =>
  routes[index]?.key === key;

function UnreadBadge() {
  const count = useAppSelector(({ persist }) => persist.unreadWebimMessagesCount);
  return count === 0 ? null : (
    <View style={styles.badge}>
      <TextStyled style={styles.badgeText}>{count}</TextStyled>
    </View>
  );
}

/** The bar at the bottom of the screen through which all daily work is reached. */
export function BottomTabNavigator() {
  const isCourier = useAppSelector(({ persist }) => persist.userRole === UserRole.COURIER);
  const canWfm = useAppSelector(({ user }) => user.canWfm);
  const dispatch = useAppDispatch();
  const popup = useAppSelector(({ app }) => app.popup);
  const isBarShown = (route: RouteProp<ParamListBase>) =>
    !popup && rootScreens.includes(getFocusedRouteNameFromRoute(route) ?? 'MainScreen');

  return (
    <Tab.Navigator
      screenListeners={{
        // A tapped message leads away from under an open popup, which would keep the bar hidden. That
        // the outlet is not valid is told on every tab.
        blur: () => {
          if (popup && popup.name !== POPUP_NAMES.BLOCKED_OUTLET) dispatch(hidePopup(popup));
        },
      }}
      screenLayout={({ route, children }) => (
        <TabContent isBarShown={isBarShown(route)}>{children}</TabContent>
      )}
      screenOptions={{ ...tabBarOptions, headerShown: false }}
    >
      {tabsFor(isCourier, canWfm).map(({ name, title, content, icon }) => (
        <Tab.Screen
          getComponent={content}
          key={name}
          listeners={({ route }) => ({
            // A tab that was opened at one article goes back to its list.
            tabPress: () => {
              if (name === 'News' && route.params) reset('NewsMain');
            },
          })}
          name={name}
          options={({ navigation, route }) => ({
            title,
            sceneStyle: isOpenTab(navigation.getState(), route) ? undefined : styles.behind,
            tabBarStyle: isBarShown(route) ? undefined : styles.hidden,
            tabBarIcon: ({ focused }) => (
              <View>
                <Image source={focused ? icon.focused : icon.idle} />
                {name === 'Support' && !focused && <UnreadBadge />}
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
    position: 'absolute',
    left: 15,
    bottom: 15,
    width: 14,
    height: 14,
    borderRadius: 12,
    backgroundColor: colors.blue,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgeText: {
    color: colors.white,
    fontSize: 10,
    lineHeight: 14,
    transform: [{ translateY: Platform.select({ ios: 1, android: -1, default: 0 }) }],
  },
});
