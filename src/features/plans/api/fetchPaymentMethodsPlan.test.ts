import { createIntl } from 'react-intl';
import { getPlanPriceSentence, getPlanSubscribeButtonLabel } from '../rules/planCheckoutTexts';
import { fetchPaymentMethodsPlan } from './fetchPaymentMethodsPlan';

const intl = createIntl({ locale: 'en' });
const price = { currencyCode: 'EUR', moneyAmount: 100, moneyGrossAmount: 120, taxRate: 20, taxIsInclusive: false };
const prorated = {
  proratedInterval: { moneyAmount: 50, moneyGrossAmount: 60 },
  nextInterval: { startDate: '2026-03-31T22:00:00Z' },
};

test.each([
  ['complete', {}, 'Subscribe for €120.00', 'The price is €100.00 (excl. 20% tax).'],
  [
    'prorated',
    prorated,
    'Subscribe for €60.00',
    'Due today: €60.00. Starting April 1, 2026: €100.00 (excl. 20% tax) / month.',
  ],
])(
  'shows what is charged now and what is charged later if the first period is %s',
  async (_, interval, button, sentence) => {
    const body = { paymentMethods: [{ type: 'PAYMENT_TYPE_STRIPE' }], price, ...interval };
    global.fetch = jest.fn(async () => new Response(JSON.stringify(body)));
    const quote = await fetchPaymentMethodsPlan({ isCompanyPurchase: false, planId: 'flex', startDate: button });

    expect(getPlanSubscribeButtonLabel({ intl, organization: { currencyCode: 'EUR' }, quote })).toBe(button);
    const sale = { intl, planPeriod: 'MONTH', price: quote.price, timezoneId: 'Europe/Berlin' };
    expect(getPlanPriceSentence(sale)).toBe(sentence);
  },
);
