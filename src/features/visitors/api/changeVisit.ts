import { storeChange } from '@/data/api/storeChange';
import { fetchVisitGet } from './fetchVisitGet';
import { fetchVisitUpdate } from './fetchVisitUpdate';

export const changeVisit = storeChange('visit', fetchVisitGet, fetchVisitUpdate, {
  texts: ['comment'],
  // Whoever is here by now comes at no other time.
  isFor: { date: ['checkInDate'] },
});
