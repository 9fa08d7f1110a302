import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import type { AltCurrency } from '@/data/records/altCurrency';
import { FETCH_ALT_CURRENCY_DELETE_SUCCESS } from '@/data/store/actions/organizations';

export const fetchAltCurrencyDelete = createVoidApiThunk({
  request: ({ altCurrency }: { altCurrency: AltCurrency }) => del(path`/alt_currencies/v1.0/${altCurrency.id}`),
  success: ({ altCurrency }) => FETCH_ALT_CURRENCY_DELETE_SUCCESS({ meta: { altCurrency } }),
});
