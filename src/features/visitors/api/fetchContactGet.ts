import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_VISITORS_CONTACT_GET_SUCCESS } from '@/data/store/actions/visitors';

export const fetchContactGet = storeCall({
  request: ({ contactId }: { contactId: string }) => get(path`/visits/v1.0/contacts/${contactId}`),
  success: FETCH_VISITORS_CONTACT_GET_SUCCESS,
});
