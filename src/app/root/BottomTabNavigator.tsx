/*
 * Puts together the tabs of a seller or a courier from the persisted role and the right to work
 * shifts, and hands them to Tabs. The list is built on each render, so a change of role or right
 * adds or removes tabs while the app runs. The unread mark reads its count from the store itself,
 * so a new count does not by itself render the whole bar again.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { UserRole } from '@/app/config/userRole';
import { reset } from '@/app/navigation/navigationService';
import { useAppSelector } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { NewsStack } from '@/screens/news/NewsStack';
import { WfmStackNavigator } from '@/screens/work-shifts/WfmStackNavigator';
import { PersonalAreaStackNavigator } from './PersonalAreaStackNavigator';
import { QivStack } from './QivStack';
import { SupportStack } from './SupportStack';
import { type TabOfApp, Tabs } from './Tabs';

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

/**
 * The order of the result is the order of the tabs. A courier gets Main and Support, whatever
 * canWfm says; anyone else gets Main, News, Qiv and Support, with WFM as a fifth if canWfm is
 * true.
 */
function tabsFor(isCourier: boolean, canWfm: boolean): TabOfApp[] {
  const main: TabOfApp = {
    name: 'Main',
    title: isCourier ? 'Заказы' : 'Главное',
    content: () => PersonalAreaStackNavigator,
    icon: { focused: icons.MainScreenSelectedIcon, idle: icons.MainScreenIcon },
  };
  const support: TabOfApp = {
    name: 'Support',
    title: 'Поддержка',
    content: () => SupportStack,
    icon: { focused: icons.ChatTabbarSelectedIcon, idle: icons.ChatTabbarIcon },
    idleMark: <UnreadBadge />,
  };
  if (isCourier) return [main, support];
  // The press leads to NewsMain only if the tab's route carries parameters; without them onPress
  // does nothing.
  const news: TabOfApp = {
    name: 'News',
    title: 'Новости',
    content: () => NewsStack,
    icon: { focused: icons.NewsBlackIcon, idle: icons.NewsGrayIcon },
    // A tab that was opened at one article goes back to its list.
    onPress: ({ params }) => params && reset('NewsMain'),
  };
  const trainingPortal: TabOfApp = {
    name: 'Qiv',
    title: 'Развитие',
    content: () => QivStack,
    icon: { focused: icons.RocketBlackIcon, idle: icons.RocketGrayIcon },
  };
  const workShifts: TabOfApp = {
    name: 'WFM',
    title: 'Смены',
    content: () => WfmStackNavigator,
    icon: { focused: icons.PlanningIcon, idle: icons.PlanningGrayIcon },
  };
  return [main, news, trainingPortal, support, ...(canWfm ? [workShifts] : [])];
}

function UnreadBadge() {
  const count = useAppSelector(({ persist }) => persist.unreadWebimMessagesCount);
  return count === 0 ? null : (
    <View style={styles.badge}>
      <TextStyled allowFontScaling={false} style={styles.badgeText}>
        {count}
      </TextStyled>
    </View>
  );
}

/** The bar at the bottom of the screen through which all daily work is reached. */
export function BottomTabNavigator() {
  // Every role but COURIER, one that is not set included, gets the longer list.
  const isCourier = useAppSelector(({ persist }) => persist.userRole === UserRole.COURIER);
  const canWfm = useAppSelector(({ user }) => user.canWfm);
  return <Tabs rootScreens={rootScreens} tabs={tabsFor(isCourier, canWfm)} />;
}

/**
 * The badge is placed absolutely and so takes no room beside the icon. Its size is fixed at 14,
 * which is why the count ignores the system's font scale and has a line height of 14 too.
 */
const styles = StyleSheet.create({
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
