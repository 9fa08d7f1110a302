import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { AltCurrency } from '@/data/records/altCurrency';
import { FETCH_ALT_CURRENCY_CREATE_SUCCESS } from '@/data/store/actions/organizations';

export const fetchAltCurrencyCreate = storeCall({
  request: ({ altCurrency }: { altCurrency: Omit<AltCurrency, 'id'> }) =>
    postOnce('/alt_currencies/v1.0', { altCurrency }),
  success: FETCH_ALT_CURRENCY_CREATE_SUCCESS,
});
