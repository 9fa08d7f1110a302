import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { CreditOption } from '@/data/records/creditOption';
import { FETCH_CREDIT_OPTION_CREATE_SUCCESS } from '@/data/store/actions/creditOptions';

export const fetchCreditOptionCreate = storeCall({
  request: ({ creditOption }: { creditOption: Pick<CreditOption, 'amount' | 'organizationRef' | 'price'> }) =>
    postOnce('/credit_options/v1.0', { creditOption }),
  success: FETCH_CREDIT_OPTION_CREATE_SUCCESS,
});
