import { fetchAmong, storeChange } from '@/data/api/storeChange';
import { fetchCreditOptionsGet } from '@/data/calls/fetchCreditOptionsGet';
import { fetchCreditOptionEdit } from './fetchCreditOptionEdit';

const fetchCreditOption = fetchAmong('creditOption', fetchCreditOptionsGet, ({ payload }) => payload.creditOptions);

/** Changes a package in which a location sells credits. */
export const changeCreditOption = storeChange(
  'creditOption',
  fetchCreditOption,
  ({ id, creditOption }) => fetchCreditOptionEdit({ creditOption, creditOptionId: id }),
  { prices: { price: ['amount'] } },
);
