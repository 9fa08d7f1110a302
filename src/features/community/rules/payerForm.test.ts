import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';
import { getAltCurrencies, getPayerChanges, getPayerValues } from './payerForm';

const organizationRef = 'pier';
const dollar = { organizationRef, id: 'usd', currencyCode: 'USD', exchangeRate: 1.1 };
const franc = { organizationRef, id: 'chf', currencyCode: 'CHF', exchangeRate: 0.95 };
const location = { id: organizationRef, altCurrencies: [dollar, franc], chargeCardEnabled: true } as Organization;

const edit = (payer: Payer, change: Partial<ReturnType<typeof getPayerValues>>, organization = location) =>
  getPayerChanges({ ...getPayerValues(payer, organization), ...change }, organization);

test('saves the selected currency, the first one by default, and null if the switch is off', () => {
  expect(edit({ altCurrencyRef: 'chf' }, {})).toHaveProperty('altCurrencyRef', 'chf');
  expect(edit({}, { isAltCurrencyEnabled: true })).toHaveProperty('altCurrencyRef', 'usd');
  expect(edit({ altCurrencyRef: 'chf' }, { isAltCurrencyEnabled: false })).toHaveProperty('altCurrencyRef', null);
});

test('offers a currency that the location has removed only to payers who still have it', () => {
  const pound = { organizationRef, id: 'gbp', currencyCode: 'GBP', exchangeRate: 0.85 };
  expect(getAltCurrencies(location, { altCurrency: pound })).toEqual([dollar, franc, pound]);
  expect(getAltCurrencies(location, { altCurrency: franc })).toEqual([dollar, franc]);
});

test('omits the invoice settings if the location issues no invoices', () => {
  const changes = edit({ billAutoPay: true }, { billingAddress: 'Pier 1' }, { ...location, chargeCardEnabled: false });
  expect(changes).toEqual({ billingAddress: 'Pier 1' });
});
