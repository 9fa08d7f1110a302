import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_VISITORS_CONTACT_GET_SUCCESS } from '@/data/store/actions/visitors';

export const fetchContactGet = createApiThunk({
  request: ({ contactId }: { contactId: string }) => get(path`/visits/v1.0/contacts/${contactId}`),
  success: FETCH_VISITORS_CONTACT_GET_SUCCESS,
});
