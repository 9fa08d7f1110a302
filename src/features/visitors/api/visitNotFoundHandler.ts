import { FETCH_VISITORS_VISIT_CANCEL_SUCCESS } from '@/data/store/actions/visitors';

/** Removes a visit from the store if the server can't find it any more, because it was cancelled. */
export const visitNotFoundHandler = {
  404: ({ visitId }: { visitId: string }) => FETCH_VISITORS_VISIT_CANCEL_SUCCESS({ meta: { visitId } }),
};
