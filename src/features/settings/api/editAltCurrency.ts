import { createEditThunk, createListItemFetcher } from '@/data/api/createEditThunk';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchAltCurrencyUpdate } from './fetchAltCurrencyUpdate';

const fetchAltCurrency = createListItemFetcher(
  'altCurrency',
  fetchOrganizationGet,
  ({ payload }) => payload.organization.altCurrencies,
);

/** Edits an additional currency of a location. */
export const editAltCurrency = createEditThunk('altCurrency', fetchAltCurrency, fetchAltCurrencyUpdate, {
  // The rate depends on `isAutoUpdate`: it is either the current exchange rate, or set by an administrator.
  dependsOn: { exchangeRate: ['isAutoUpdate'] },
  savedTogether: { isAutoUpdate: ['exchangeRate'] },
});
