import { showAtOnce } from '@/data/api/storeCall';
import { storeChange } from '@/data/api/storeChange';
import type { Company } from '@/data/records/company';
import { COMPANY_CHANGE } from '@/data/store/actions/companies';
import { fetchCompanyGet } from './fetchCompanyGet';
import { fetchCompanyUpdate } from './fetchCompanyUpdate';

interface CompanyChange {
  company: Company;
  changes: Partial<Company>;
}

const change = storeChange('company', fetchCompanyGet, fetchCompanyUpdate);

/** Changes some fields of a company, which show at once. */
export const changeCompany = showAtOnce(
  ({ company: { id: companyId }, changes }: CompanyChange) => COMPANY_CHANGE({ companyId, changes }),
  ({ company: { id: companyId }, changes }) => change({ companyId, changes }),
  ({ company: { id: companyId } }) => fetchCompanyGet({ companyId }),
);
