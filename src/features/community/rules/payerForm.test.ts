import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';
import { getAltCurrencies, getPayerChanges, getPayerValues } from './payerForm';

const organizationRef = 'pier';
const dollar = { organizationRef, id: 'usd', currencyCode: 'USD', exchangeRate: 1.1 };
const franc = { organizationRef, id: 'chf', currencyCode: 'CHF', exchangeRate: 0.95 };
const location = { id: organizationRef, altCurrencies: [dollar, franc], chargeCardEnabled: true } as Organization;

const edit = (payer: Payer, change: Partial<ReturnType<typeof getPayerValues>>, organization = location) =>
  getPayerChanges({ ...getPayerValues(payer, organization), ...change }, organization);

test('the currency of invoices is the one chosen, the first of the location, or none', () => {
  expect(edit({ altCurrencyRef: 'chf' }, {})).toHaveProperty('altCurrencyRef', 'chf');
  expect(edit({}, { isAltCurrencyEnabled: true })).toHaveProperty('altCurrencyRef', 'usd');
  expect(edit({ altCurrencyRef: 'chf' }, { isAltCurrencyEnabled: false })).toHaveProperty('altCurrencyRef', null);
});

test('a currency that the location has given up stays with those who have it', () => {
  const pound = { organizationRef, id: 'gbp', currencyCode: 'GBP', exchangeRate: 0.85 };
  expect(getAltCurrencies(location, { altCurrency: pound })).toEqual([dollar, franc, pound]);
  expect(getAltCurrencies(location, { altCurrency: franc })).toEqual([dollar, franc]);
});

test('a location without invoices leaves alone how they are written and paid', () => {
  const changes = edit({ billAutoPay: true }, { billingAddress: 'Pier 1' }, { ...location, chargeCardEnabled: false });
  expect(changes).toEqual({ billingAddress: 'Pier 1' });
});
