import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchVisitGet } from './fetchVisitGet';
import { fetchVisitUpdate } from './fetchVisitUpdate';

export const changeVisit = createEditThunk('visit', fetchVisitGet, fetchVisitUpdate, {
  texts: ['comment'],
  // Whoever is here by now comes at no other time.
  dependsOn: { date: ['checkInDate'] },
});
