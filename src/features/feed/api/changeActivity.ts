import { storeChange } from '@/data/api/storeChange';
import { fetchActivityGet } from './fetchActivityGet';
import { fetchActivityUpdate } from './fetchActivityUpdate';

export const changeActivity = storeChange('activity', fetchActivityGet, fetchActivityUpdate, { texts: ['text'] });
