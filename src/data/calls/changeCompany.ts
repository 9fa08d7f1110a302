import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchCompanyGet } from './fetchCompanyGet';
import { fetchCompanyUpdate } from './fetchCompanyUpdate';

export const changeCompany = createEditThunk('company', fetchCompanyGet, fetchCompanyUpdate, {
  texts: ['billingAddress', 'notes'],
});
