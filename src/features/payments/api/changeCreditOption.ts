import { createEditThunk, fetchFromList } from '@/data/api/createEditThunk';
import { fetchCreditOptionsGet } from '@/data/calls/fetchCreditOptionsGet';
import { fetchCreditOptionEdit } from './fetchCreditOptionEdit';

const fetchCreditOption = fetchFromList('creditOption', fetchCreditOptionsGet, ({ payload }) => payload.creditOptions);

/** Changes a package in which a location sells credits. */
export const changeCreditOption = createEditThunk(
  'creditOption',
  fetchCreditOption,
  ({ id, creditOption }) => fetchCreditOptionEdit({ creditOption, creditOptionId: id }),
  { prices: { price: ['amount'] } },
);
