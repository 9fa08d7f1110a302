import { EXCEPTION_VISIT_REQUEST_NOT_FOUND } from '@/data/api/exceptions';
import { VISIT_REQUEST_REMOVE } from '@/data/store/actions/visitors';

/** A request that the server no longer knows leaves the store: its host has decided. */
export const removeMissingVisitRequest = {
  [EXCEPTION_VISIT_REQUEST_NOT_FOUND]: ({ visitRequestId }: { visitRequestId: string }) =>
    VISIT_REQUEST_REMOVE({ visitRequestId }),
};
