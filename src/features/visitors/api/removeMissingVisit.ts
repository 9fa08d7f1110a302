import { FETCH_VISITORS_VISIT_CANCEL_SUCCESS } from '@/data/store/actions/visitors';

/** A visit that the server no longer knows was cancelled, and leaves the store. */
export const removeMissingVisit = {
  404: ({ visitId }: { visitId: string }) => FETCH_VISITORS_VISIT_CANCEL_SUCCESS({ meta: { visitId } }),
};
