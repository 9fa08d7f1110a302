import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Company } from '@/data/records/company';
import { FETCH_COMPANY_UPDATE_SUCCESS } from '@/data/store/actions/companies';

/** Replaces the whole record. */
export const fetchCompanyUpdate = createApiThunk({
  request: ({ company }: { company: Company }) => put(path`/companies/v1.0/${company.id}`, { company }),
  success: FETCH_COMPANY_UPDATE_SUCCESS,
  meta: ({ company }) => ({ companyId: company.id }),
});
