import type { Tariff } from '../../model/answers';
import type { Agreement, OrderRecord } from '../../model/order';
import { parseSelectedTariff } from '../../store/rules/agreement';

const KEPT = ['broadbandDevice', 'broadbandAccess', 'sim'];

/** What belonged to the earlier tariff goes with it, and so does the total. */
export const prepareAgreement = (order: OrderRecord, tariff: Tariff): Agreement => ({
  Tariff: [
    parseSelectedTariff(tariff),
    ...(order.Agreement?.Tariff ?? []).filter(({ Type }) => Type && KEPT.includes(Type)),
  ],
});
