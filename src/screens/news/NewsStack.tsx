/*
 * Sets up the routes of the news section as a native stack that opens on the list.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStillStackOptions } from '@/app/navigation/stackOptions';
import { NewsDetailsScreen } from './article/NewsDetailsScreen';
import { FiltersScreen } from './filters/FiltersScreen';
import { NewsMainScreen } from './list/NewsMainScreen';

const Stack = createNativeStackNavigator();

/**
 * The list screen stands under two names, so a search by tag is an entry of its own, with the full
 * list still below it to go back to.
 */
export const NewsStack = () => (
  <Stack.Navigator screenOptions={useStillStackOptions()}>
    <Stack.Screen getComponent={() => NewsMainScreen} name="NewsMain" />
    <Stack.Screen getComponent={() => NewsMainScreen} name="NewsSearchByTag" />
    <Stack.Screen getComponent={() => FiltersScreen} name="FilterScreen" />
    <Stack.Screen getComponent={() => NewsDetailsScreen} name="NewsDetails" />
  </Stack.Navigator>
);
