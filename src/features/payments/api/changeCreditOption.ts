import { fetchAmong, storeChange, together } from '@/data/api/storeChange';
import { fetchCreditOptionsGet } from '@/data/calls/fetchCreditOptionsGet';
import { fetchCreditOptionEdit } from './fetchCreditOptionEdit';

const fetchCreditOption = fetchAmong('creditOption', fetchCreditOptionsGet, ({ payload }) => payload.creditOptions);

/** Changes a package in which a location sells credits: so many of them for that price, and no others. */
export const changeCreditOption = storeChange(
  'creditOption',
  fetchCreditOption,
  ({ id, creditOption }) => fetchCreditOptionEdit({ creditOption, creditOptionId: id }),
  { isFor: together('amount', 'price') },
);
