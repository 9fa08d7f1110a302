import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_CREDIT_OPTION_DELETE_SUCCESS } from '@/data/store/actions/creditOptions';

export const fetchCreditOptionDelete = createVoidApiThunk({
  request: ({ creditOptionId }: { creditOptionId: string }) => del(path`/credit_options/v1.0/${creditOptionId}`),
  success: ({ creditOptionId }) => FETCH_CREDIT_OPTION_DELETE_SUCCESS({ meta: { creditOptionId } }),
});
