import { showAtOnce } from '@/data/api/storeCall';
import { type Edit, storeChange } from '@/data/api/storeChange';
import { getEdited } from '@/data/helpers/edits';
import type { Company } from '@/data/records/company';
import { COMPANY_CHANGE } from '@/data/store/actions/companies';
import { fetchCompanyGet } from './fetchCompanyGet';
import { fetchCompanyUpdate } from './fetchCompanyUpdate';

/** Changes some fields of a company, which show at once. */
export const changeCompany = showAtOnce(
  ({ companyId, opened = {}, edited }: Edit<Company> & { companyId: string }) =>
    COMPANY_CHANGE({ companyId, changes: getEdited(edited, opened) }),
  storeChange('company', fetchCompanyGet, fetchCompanyUpdate, { texts: ['billingAddress', 'notes'] }),
  fetchCompanyGet,
);
