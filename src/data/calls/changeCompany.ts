import { storeChange } from '@/data/api/storeChange';
import { fetchCompanyGet } from './fetchCompanyGet';
import { fetchCompanyUpdate } from './fetchCompanyUpdate';

export const changeCompany = storeChange('company', fetchCompanyGet, fetchCompanyUpdate, {
  texts: ['billingAddress', 'notes'],
});
