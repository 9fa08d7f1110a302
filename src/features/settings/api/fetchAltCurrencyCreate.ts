import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { AltCurrency } from '@/data/records/altCurrency';
import { FETCH_ALT_CURRENCY_CREATE_SUCCESS } from '@/data/store/actions/organizations';

export const fetchAltCurrencyCreate = createApiThunk({
  request: ({ altCurrency }: { altCurrency: Omit<AltCurrency, 'id'> }) =>
    postIdempotent('/alt_currencies/v1.0', { altCurrency }),
  success: FETCH_ALT_CURRENCY_CREATE_SUCCESS,
});
