import { fetchAmong, storeChange } from '@/data/api/storeChange';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchAltCurrencyUpdate } from './fetchAltCurrencyUpdate';

const fetchAltCurrency = fetchAmong(
  'altCurrency',
  fetchOrganizationGet,
  ({ payload }) => payload.organization.altCurrencies,
);

/** Changes a currency that the invoices of a location name. */
export const changeAltCurrency = storeChange('altCurrency', fetchAltCurrency, fetchAltCurrencyUpdate, {
  // The rate of the day is for a currency that follows it, and no other.
  isFor: { exchangeRate: ['isAutoUpdate'] },
  takesAlong: { isAutoUpdate: ['exchangeRate'] },
});
