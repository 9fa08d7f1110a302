import { createEditThunk, createListItemFetcher } from '@/data/api/createEditThunk';
import { fetchCreditOptionsGet } from '@/data/calls/fetchCreditOptionsGet';
import { fetchCreditOptionEdit } from './fetchCreditOptionEdit';

const fetchCreditOption = createListItemFetcher(
  'creditOption',
  fetchCreditOptionsGet,
  ({ payload }) => payload.creditOptions,
);

/** Edits a credit package that a location sells. */
export const editCreditOption = createEditThunk(
  'creditOption',
  fetchCreditOption,
  ({ id, creditOption }) => fetchCreditOptionEdit({ creditOption, creditOptionId: id }),
  { prices: { price: ['amount'] } },
);
