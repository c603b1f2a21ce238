import { type Catalogue, emptyCatalogue } from '@/screens/sale/catalogue/catalogue';

export const PLANS = [
  { name: 'NOT_INSTALLMENT', billingId: '30', firstPayment: 500, secondPayment: 0 },
  { name: 'INSTALLATION_10_DAYS', billingId: '32', firstPayment: 200, secondPayment: 300 },
  { name: 'INSTALLATION_5_DAYS', billingId: '31', firstPayment: 250, secondPayment: 250 },
];

export const ORDINARY_NUMBERS = ['79000000001', '79000000002', '79000000003'];
export const GOLD_NUMBER = '79000007777';

/** A small web shop. Its default tariff is not its first, and nor are its ordinary numbers. */
export const shop: Catalogue = {
  ...emptyCatalogue,
  tariffs: [
    { billingId: '1', slug: 'cheap', name: 'Дешевый', abonentFee: 250 },
    {
      billingId: '2',
      slug: 'usual',
      name: 'Обычный',
      abonentFee: 500,
      defaultTariffForNumberSets: true,
    },
  ],
  numbers: [
    { categorySlug: 'gold', price: 1000, salePrice: 700, numbersList: [GOLD_NUMBER] },
    { categorySlug: 'normal', price: 0, numbersList: ORDINARY_NUMBERS },
  ],
  installments: { 1: PLANS, 2: PLANS },
};
