import { createApiThunk } from '@/data/api/createApiThunk';
import { FETCH_VISITORS_CONTACTS_ALL_GET_SUCCESS } from '@/data/store/actions/visitors';
import { createListPageRequest, type ListPageRequest } from './listPageRequest';

export const fetchContactsAllGet = createApiThunk({
  request: createListPageRequest('/visits/v1.0/contacts/all'),
  success: FETCH_VISITORS_CONTACTS_ALL_GET_SUCCESS,
  meta: (page: ListPageRequest) => page,
});
