import { createEditThunk, createMutualDependencies } from '@/data/api/createEditThunk';
import { fetchEventGet } from './fetchEventGet';
import { fetchEventUpdate } from './fetchEventUpdate';

export const editEvent = createEditThunk('event', fetchEventGet, fetchEventUpdate, {
  texts: ['confirmationEmailTemplate', 'description'],
  prices: { creditsPrice: ['title'], moneyPrice: ['title'] },
  savedTogether: createMutualDependencies('startDate', 'endDate'),
});
