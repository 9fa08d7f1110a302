import { storeChange } from '@/data/api/storeChange';
import { fetchDeskGet } from './fetchDeskGet';
import { fetchDeskUpdate } from './fetchDeskUpdate';

export const changeDesk = storeChange('desk', fetchDeskGet, fetchDeskUpdate, {
  texts: ['description'],
  prices: { creditsPrice: ['type', 'seats'], moneyPrice: ['type', 'seats'] },
});
