/*
 * Builds the dealer's tab bar from the pages that the dealer state allows. What never changes
 * about a tab is kept in constants, while permissions and the count of open tasks are read from
 * the store on render and decide which constants reach Tabs.
 */
import { useAppSelector } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { badgeOf, useDealerCountersPolling } from '@/screens/dealer/counters';
import { DealerHomeStackNavigator } from '@/screens/dealer/DealerHomeStackNavigator';
import { isPageAllowed } from '@/screens/dealer/model/dealerAppSlice';
import { DealerPageUniqueName } from '@/screens/dealer/model/dealerPages';
import { DealerTasksStackNavigator } from '@/screens/dealer/tasks/DealerTasksStackNavigator';
import { DealerNewsStackNavigator } from './DealerNewsStackNavigator';
import { type TabOfApp, Tabs } from './Tabs';

const rootScreens = ['DealerMainScreen', 'DealerNewsScreen', 'DealerTasksScreen'];

const home: TabOfApp = {
  name: 'DealerMain',
  title: 'Главное',
  content: () => DealerHomeStackNavigator,
  icon: { focused: icons.MainScreenSelectedIcon, idle: icons.MainScreenIcon },
};

const news: TabOfApp = {
  name: 'DealerNewsScreen',
  title: 'Новости',
  content: () => DealerNewsStackNavigator,
  icon: { focused: icons.NewsBlackIcon, idle: icons.NewsGrayIcon },
};

const tasks: TabOfApp = {
  name: 'DealerTasksScreen',
  title: 'Задачи',
  content: () => DealerTasksStackNavigator,
  icon: { focused: icons.TasksBlackIcon, idle: icons.TasksGrayIcon },
};

/** The portal's home, and those of its other tabs that the gateway allows. */
export function DealerTabNavigator() {
  // Tied to the whole bar and not to the tasks tab, so it is called whichever tabs are allowed.
  useDealerCountersPolling();

  const hasNews = useAppSelector(({ dealerApp }) =>
    isPageAllowed(dealerApp, DealerPageUniqueName.News),
  );
  const hasTasks = useAppSelector(({ dealerApp }) =>
    isPageAllowed(dealerApp, DealerPageUniqueName.Tasks),
  );
  const badge = useAppSelector(({ dealerApp }) => badgeOf(dealerApp.counters.taskToDoCount));
  // Home is there even if nothing else is allowed. The tasks tab is copied to take its badge, so
  // the shared constant stays as it is.
  const tabs = [home, ...(hasNews ? [news] : []), ...(hasTasks ? [{ ...tasks, badge }] : [])];
  return <Tabs rootScreens={rootScreens} tabs={tabs} />;
}
