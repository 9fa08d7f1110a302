import { showAtOnce } from '@/data/api/storeCall';
import type { Company } from '@/data/records/company';
import { COMPANY_CHANGE } from '@/data/store/actions/companies';
import { fetchCompanyUpdate } from './fetchCompanyUpdate';

interface CompanyChange {
  company: Company;
  changes: Partial<Company>;
}

/**
 * Changes some fields of a company, which show at once. The server takes whole records, so each change is laid over the
 * company as it is stored by then: it undoes nothing that others have changed meanwhile.
 */
export const changeCompany = showAtOnce(
  ({ company: { id: companyId }, changes }: CompanyChange) => COMPANY_CHANGE({ companyId, changes }),
  ({ company, changes }) =>
    (dispatch, getState) => {
      const stored = getState().companiesReducers.companies.find(({ id }) => id === company.id) ?? company;
      return dispatch(fetchCompanyUpdate({ company: { ...stored, ...changes } }));
    },
);
