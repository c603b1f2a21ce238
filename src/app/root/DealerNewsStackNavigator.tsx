/*
 * Joins the dealers' news list, its filters and the article in one stack without animation; the
 * list serves two route names, so a search by tag can lie above the plain list with parameters of
 * its own.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStillStackOptions } from '@/app/navigation/stackOptions';
import { DealerNewsScreen } from '@/screens/dealer/news/DealerNewsScreen';
import { DealerNewsFiltersScreen } from '@/screens/dealer/news/filters/DealerNewsFiltersScreen';
import { DealerNewsInfoPopup } from '@/screens/dealer/popups/DealerNewsInfoPopup';
import { NewsDetailsScreen } from '@/screens/news/article/NewsDetailsScreen';

const Stack = createNativeStackNavigator();

/**
 * Stands outside the stack because a function written in place would be a new component on each
 * render, and the open article would lose its state.
 */
const DealerNewsDetails = () => <NewsDetailsScreen InfoPopup={DealerNewsInfoPopup} />;

/** The dealers' news; an article is shown by the same screen as a seller's. */
export const DealerNewsStackNavigator = () => (
  <Stack.Navigator screenOptions={useStillStackOptions()}>
    <Stack.Screen component={DealerNewsScreen} name="DealerNewsScreen" />
    <Stack.Screen component={DealerNewsScreen} name="NewsSearchByTag" />
    <Stack.Screen
      component={DealerNewsDetails}
      initialParams={{ isDealerNews: true }}
      name="DealerNewsDetails"
    />
    <Stack.Screen getComponent={() => DealerNewsFiltersScreen} name="DealerNewsFilterScreen" />
  </Stack.Navigator>
);
