/*
 * Joins the task list, its filters and the task details into one native stack. The list comes
 * first and is therefore the initial screen.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { DealerTaskDetailsScreen } from './details/DealerTaskDetailsScreen';
import { DealerTasksFiltersScreen } from './filters/DealerTasksFiltersScreen';
import { DealerTasksScreen } from './list/DealerTasksScreen';
import type { DealerTasksRoutes } from './routes';
import { TaskListProvider } from './taskListContext';

const Stack = createNativeStackNavigator<DealerTasksRoutes>();

/**
 * The provider encloses the navigator, so the three screens share one task list context that lasts
 * while they are opened and closed. The filters and details are resolved only when rendered.
 */
export const DealerTasksStackNavigator = () => (
  <TaskListProvider>
    <Stack.Navigator screenOptions={useStackOptions()}>
      <Stack.Screen component={DealerTasksScreen} name="DealerTasksScreen" />
      <Stack.Screen getComponent={() => DealerTasksFiltersScreen} name="DealerTasksFiltersScreen" />
      <Stack.Screen getComponent={() => DealerTaskDetailsScreen} name="DealerTaskDetailsScreen" />
    </Stack.Navigator>
  </TaskListProvider>
);
