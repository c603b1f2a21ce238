import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';
import { DealerMainScreen } from './main/DealerMainScreen';
import { DealerReportsScreenContainer } from './reports/DealerReportsScreen';

const Stack = createNativeStackNavigator();

const KpiDashboard = () => <NotBuiltYetScreen title="MB KPI" />;

/** The portal's menu and the sections to which it leads. */
export const DealerHomeStackNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen getComponent={() => DealerMainScreen} name="DealerMainScreen" />
    <Stack.Screen getComponent={() => KpiDashboard} name="MonobrandKPIScreen" />

    <Stack.Screen getComponent={() => DealerReportsScreenContainer} name="DealerReportsScreen" />
  </Stack.Navigator>
);
