import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchDeskGet } from './fetchDeskGet';
import { fetchDeskUpdate } from './fetchDeskUpdate';

export const editDesk = createEditThunk('desk', fetchDeskGet, fetchDeskUpdate, {
  texts: ['description'],
  prices: { creditsPrice: ['type', 'seats'], moneyPrice: ['type', 'seats'] },
});
