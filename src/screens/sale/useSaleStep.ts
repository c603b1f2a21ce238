import { CommonActions, useNavigation } from '@react-navigation/native';
import { trackEvent } from '@/app/analytics/analytics';
import type { PassportInputParams, SaleRoutes, TwinRoutes } from './model/saleRoutes';
import { placeOf, roadOf, type SaleStep } from './model/saleSteps';
import { useSale, useSaleData } from './model/sellSimClientDataContext';

/** What a step does differently in a sale, a number transfer and a hand-out. */
export function useSaleStep(step: SaleStep) {
  const navigation = useNavigation();
  const sale = useSale();
  const road = useSaleData(roadOf);
  const isMnp = road === 'transfer';
  const label = isMnp ? 'mnp' : 'sell';

  /** Back to the route where it is open already; an answer that outlived its sale leads nowhere. */
  const goTo = (name: keyof SaleRoutes | undefined, params?: object) => {
    if (!name || !sale.isRunning()) return;
    navigation.dispatch(CommonActions.navigate(name, params, { pop: true }));
  };

  return {
    isMnp,
    label,
    /** An event of the sale: its levels stand between "Sell_SIM" and the label. */
    track: (
      ...levels: [string, string] | [string, string, string] | [string, string, string, string]
    ) => {
      const [screen, event, ...rest] = [...levels, label];
      trackEvent('Sell_SIM', screen, event, rest[0], rest[1], rest[2]);
    },
    /** Opens the next step; only that of the document takes parameters. */
    goOn: (params?: PassportInputParams) => goTo(placeOf(step, road).nextRoute, params),
    /** Opens a route, or in a number transfer its twin. */
    open: <Name extends keyof TwinRoutes>(name: Name, params?: TwinRoutes[Name]) =>
      goTo(isMnp ? `Mnp${name}` : name, params),
  };
}
