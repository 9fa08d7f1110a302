import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_CREDIT_OPTION_DELETE_SUCCESS } from '@/data/store/actions/creditOptions';

export const fetchCreditOptionDelete = storeCallDone({
  request: ({ creditOptionId }: { creditOptionId: string }) => del(path`/credit_options/v1.0/${creditOptionId}`),
  success: ({ creditOptionId }) => FETCH_CREDIT_OPTION_DELETE_SUCCESS({ meta: { creditOptionId } }),
});
