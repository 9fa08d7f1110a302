import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { VisitorContact } from '@/data/records/visitorContact';
import { FETCH_VISITORS_CONTACT_CREATE_SUCCESS } from '@/data/store/actions/visitors';

export const fetchContactCreate = storeCall({
  request: ({ contact }: { contact: Omit<VisitorContact, 'id' | 'createDate' | 'date'> }) =>
    postOnce('/visits/v1.0/contacts', { contact }),
  success: FETCH_VISITORS_CONTACT_CREATE_SUCCESS,
});
