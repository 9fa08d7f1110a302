import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { CreditOption } from '@/data/records/creditOption';
import { FETCH_CREDIT_OPTION_UPDATE_SUCCESS } from '@/data/store/actions/creditOptions';

/** Saves the complete record. */
export const fetchCreditOptionEdit = createApiThunk({
  request: ({ creditOption, creditOptionId }: { creditOption: CreditOption; creditOptionId: string }) =>
    put(path`/credit_options/v1.0/${creditOptionId}`, { creditOption }),
  success: FETCH_CREDIT_OPTION_UPDATE_SUCCESS,
});
