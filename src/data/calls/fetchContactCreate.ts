import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { VisitorContact } from '@/data/records/visitorContact';
import { FETCH_VISITORS_CONTACT_CREATE_SUCCESS } from '@/data/store/actions/visitors';

export const fetchContactCreate = createApiThunk({
  request: ({ contact }: { contact: Omit<VisitorContact, 'id' | 'createDate' | 'date'> }) =>
    postIdempotent('/visits/v1.0/contacts', { contact }),
  success: FETCH_VISITORS_CONTACT_CREATE_SUCCESS,
});
