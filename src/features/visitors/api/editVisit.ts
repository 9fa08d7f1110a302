import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchVisitGet } from './fetchVisitGet';
import { fetchVisitUpdate } from './fetchVisitUpdate';

export const editVisit = createEditThunk('visit', fetchVisitGet, fetchVisitUpdate, {
  texts: ['comment'],
  // The date can't be changed once the visitor has checked in.
  dependsOn: { date: ['checkInDate'] },
});
