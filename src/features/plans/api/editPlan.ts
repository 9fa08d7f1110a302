import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchPlanGet } from '@/data/calls/fetchPlanGet';
import { planGoods } from '@/data/records/goods';
import { fetchPlanEdit } from './fetchPlanEdit';

export const editPlan = createEditThunk('plan', fetchPlanGet, fetchPlanEdit, {
  texts: ['description'],
  prices: {
    price: [
      'credits',
      'dayPasses',
      ...planGoods.map(({ name }) => `discount${name}` as const),
      'kisiGroupRef',
      'saltoksAccessGroupRef',
    ],
  },
});
