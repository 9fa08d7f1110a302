import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Visit } from '@/data/records/visit';
import { FETCH_VISITORS_VISIT_CREATE_SUCCESS } from '@/data/store/actions/visitors';

/** Announces somebody. The server mails them the code for the door. */
export const fetchVisitCreate = storeCall({
  request: ({ visit }: { visit: Omit<Visit, 'id' | 'code' | 'userRefHost'> }) => postOnce('/visits/v1.0', { visit }),
  success: FETCH_VISITORS_VISIT_CREATE_SUCCESS,
});
