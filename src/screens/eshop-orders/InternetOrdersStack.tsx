/*
 * Sets up the navigation of the web-shop orders. Two exported stacks share one set of screens and
 * differ just in the screen they start on, so a row opened from the history can reach the same
 * details and hand-out screens as one from the common list.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { OrderDetailsScreen } from './details/OrderDetailsScreen';
import { OrderIsCancelledScreen } from './details/OrderIsCancelledScreen';
import { AmountSIMInOrderScreen } from './hand-out/AmountSIMInOrderScreen';
import { InternetOrderManualInputSIMScreen } from './hand-out/InternetOrderManualInputSIMScreen';
import { InternetOrderSIMInfoScreen } from './hand-out/InternetOrderSIMInfoScreen';
import { OrdersCommonScreen, OrdersHistoryScreen, OrdersSearchScreen } from './list/OrdersScreens';
import type { OrderRoutes } from './routes';

/**
 * Created once outside the components; a navigator made during rendering would be a new component
 * type each time and lose its state.
 */
const { Navigator, Screen } = createNativeStackNavigator<OrderRoutes>();

/**
 * The first route counts when the navigator mounts; a later change of it does not move the user.
 * The type limits it to names in OrderRoutes. As useStackOptions is a hook, it has to be called
 * here, in the component's body.
 */
const Orders = ({ first }: { first: keyof OrderRoutes }) => (
  <Navigator initialRouteName={first} screenOptions={useStackOptions()}>
    <Screen getComponent={() => OrdersCommonScreen} name="OrdersCommonScreen" />
    <Screen getComponent={() => OrdersHistoryScreen} name="OrdersHistoryScreen" />
    <Screen getComponent={() => OrdersSearchScreen} name="OrdersSearchScreen" />
    <Screen getComponent={() => OrderDetailsScreen} name="OrderDetailsScreen" />
    <Screen getComponent={() => OrderIsCancelledScreen} name="OrderIsCancelledScreen" />
    <Screen getComponent={() => AmountSIMInOrderScreen} name="AmountSIMInOrderScreen" />
    <Screen getComponent={() => InternetOrderSIMInfoScreen} name="InternetOrderSIMInfoScreen" />
    <Screen
      getComponent={() => InternetOrderManualInputSIMScreen}
      name="InternetOrderManualInputSIMScreen"
    />
  </Navigator>
);

/** The web-shop orders, from their lists to the cards that are handed out. */
export const InternetOrdersStack = () => <Orders first="OrdersCommonScreen" />;

/** The history opened from outside: its rows need the other routes too. */
export const OrdersHistoryStack = () => <Orders first="OrdersHistoryScreen" />;
