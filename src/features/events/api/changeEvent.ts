import { storeChange, together } from '@/data/api/storeChange';
import { fetchEventGet } from './fetchEventGet';
import { fetchEventUpdate } from './fetchEventUpdate';

export const changeEvent = storeChange('event', fetchEventGet, fetchEventUpdate, {
  texts: ['confirmationEmailTemplate', 'description'],
  prices: { creditsPrice: ['title'], moneyPrice: ['title'] },
  takesAlong: together('startDate', 'endDate'),
});
