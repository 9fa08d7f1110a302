import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchDeskGet } from './fetchDeskGet';
import { fetchDeskUpdate } from './fetchDeskUpdate';

export const changeDesk = createEditThunk('desk', fetchDeskGet, fetchDeskUpdate, {
  texts: ['description'],
  prices: { creditsPrice: ['type', 'seats'], moneyPrice: ['type', 'seats'] },
});
