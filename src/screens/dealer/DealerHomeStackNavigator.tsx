/*
 * Registers the screens of the dealer section in one native stack and links each route name to its
 * container. No initial route is named, so the first one listed, DealerMainScreen, is where the
 * stack opens. Each getComponent hands back a component imported above, so its identity holds from
 * render to render; a component written inline there would be mounted anew and lose its state.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { MonobrandKPIScreenContainer } from './kpi/dashboard/MonobrandKPIScreen';
import { MonobrandKPIFiltersScreenContainer } from './kpi/filters/MonobrandKPIFiltersScreen';
import { MonobrandKPINotificationScreenContainer } from './kpi/notifications/MonobrandKPINotificationScreen';
import type { KpiRoutes } from './kpi/routes';
import { DealerMainScreen } from './main/DealerMainScreen';
import { DealerReportsScreenContainer } from './reports/DealerReportsScreen';

/**
 * Route names and parameters are checked against this type: the KPI section brings its own map,
 * and the two screens added here take no parameters.
 */
const Stack = createNativeStackNavigator<
  KpiRoutes & { DealerMainScreen: undefined; DealerReportsScreen: undefined }
>();

/** The portal's menu and the sections to which it leads. */
export const DealerHomeStackNavigator = () => (
  <Stack.Navigator screenOptions={useStackOptions()}>
    <Stack.Screen getComponent={() => DealerMainScreen} name="DealerMainScreen" />

    <Stack.Screen getComponent={() => MonobrandKPIScreenContainer} name="MonobrandKPIScreen" />
    <Stack.Screen
      getComponent={() => MonobrandKPIFiltersScreenContainer}
      name="MonobrandKPIFiltersScreen"
    />
    <Stack.Screen
      getComponent={() => MonobrandKPINotificationScreenContainer}
      name="MonobrandKPINotificationScreen"
      // A swipe through the rules must not throw the changes away.
      options={{ gestureEnabled: false }}
    />

    <Stack.Screen getComponent={() => DealerReportsScreenContainer} name="DealerReportsScreen" />
  </Stack.Navigator>
);
