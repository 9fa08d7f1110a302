import { EXCEPTION_VISIT_REQUEST_NOT_FOUND } from '@/data/api/exceptions';
import { VISIT_REQUEST_REMOVE } from '@/data/store/actions/visitors';

/** Removes a request from the store if the server can't find it any more, because the host has answered it. */
export const visitRequestNotFoundHandler = {
  [EXCEPTION_VISIT_REQUEST_NOT_FOUND]: ({ visitRequestId }: { visitRequestId: string }) =>
    VISIT_REQUEST_REMOVE({ visitRequestId }),
};
