import { storeChange } from '@/data/api/storeChange';
import { fetchPlanGet } from '@/data/calls/fetchPlanGet';
import { coveredGoods } from '@/data/records/goods';
import { fetchPlanEdit } from './fetchPlanEdit';

export const changePlan = storeChange('plan', fetchPlanGet, fetchPlanEdit, {
  texts: ['description'],
  prices: {
    price: [
      'credits',
      'dayPasses',
      ...coveredGoods.map(({ name }) => `discount${name}` as const),
      'kisiGroupRef',
      'saltoksAccessGroupRef',
    ],
  },
});
