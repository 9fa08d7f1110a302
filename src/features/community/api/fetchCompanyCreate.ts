import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Company } from '@/data/records/company';
import { FETCH_COMPANY_CREATE_SUCCESS } from '@/data/store/actions/companies';

export const fetchCompanyCreate = storeCall({
  request: ({ company }: { company: Pick<Company, 'organizationRef' | 'title'> }) =>
    postOnce('/companies/v1.0', { company }),
  success: FETCH_COMPANY_CREATE_SUCCESS,
});
