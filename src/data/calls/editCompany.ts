import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchCompanyGet } from './fetchCompanyGet';
import { fetchCompanyUpdate } from './fetchCompanyUpdate';

export const editCompany = createEditThunk('company', fetchCompanyGet, fetchCompanyUpdate, {
  texts: ['billingAddress', 'notes'],
});
