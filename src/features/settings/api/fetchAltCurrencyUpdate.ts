import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { AltCurrency } from '@/data/records/altCurrency';
import { FETCH_ALT_CURRENCY_UPDATE_SUCCESS } from '@/data/store/actions/organizations';

export const fetchAltCurrencyUpdate = createApiThunk({
  request: ({ altCurrency }: { altCurrency: AltCurrency }) =>
    put(path`/alt_currencies/v1.0/${altCurrency.id}`, { altCurrency }),
  success: FETCH_ALT_CURRENCY_UPDATE_SUCCESS,
});
