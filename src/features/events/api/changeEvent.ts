import { storeChange } from '@/data/api/storeChange';
import { fetchEventGet } from './fetchEventGet';
import { fetchEventUpdate } from './fetchEventUpdate';

export const changeEvent = storeChange('event', fetchEventGet, fetchEventUpdate);
