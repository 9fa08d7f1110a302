import { createEditThunk, fetchFromList } from '@/data/api/createEditThunk';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchAltCurrencyUpdate } from './fetchAltCurrencyUpdate';

const fetchAltCurrency = fetchFromList(
  'altCurrency',
  fetchOrganizationGet,
  ({ payload }) => payload.organization.altCurrencies,
);

/** Changes a currency that the invoices of a location name. */
export const changeAltCurrency = createEditThunk('altCurrency', fetchAltCurrency, fetchAltCurrencyUpdate, {
  // The rate of the day is for a currency that follows it, and no other.
  dependsOn: { exchangeRate: ['isAutoUpdate'] },
  savedTogether: { isAutoUpdate: ['exchangeRate'] },
});
