import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

type CompanyResponse = { company: Company };
type CompaniesResponse = { companies: Company[] };
type CompanyIdMeta = { companyId: string };

export const FETCH_COMPANIES_GET_SUCCESS = defineResponseAction<CompaniesResponse, { organizationRef: string }>(
  'FETCH_COMPANIES_GET_SUCCESS',
);
/** Deleted companies of a location. */
export const FETCH_COMPANIES_NONMEMBERS_GET_SUCCESS = defineResponseAction<
  CompaniesResponse,
  { organizationRef: string }
>('FETCH_COMPANIES_NONMEMBERS_GET_SUCCESS');
export const FETCH_COMPANIES_MY_GET_SUCCESS = defineResponseAction<CompaniesResponse>('FETCH_COMPANIES_MY_GET_SUCCESS');

export const FETCH_COMPANY_GET_SUCCESS = defineResponseAction<CompanyResponse>('FETCH_COMPANY_GET_SUCCESS');
export const FETCH_COMPANY_MY_GET_SUCCESS = defineResponseAction<CompanyResponse>('FETCH_COMPANY_MY_GET_SUCCESS');
export const FETCH_COMPANY_CREATE_SUCCESS = defineResponseAction<CompanyResponse>('FETCH_COMPANY_CREATE_SUCCESS');
export const FETCH_COMPANY_UPDATE_SUCCESS = defineResponseAction<CompanyResponse, CompanyIdMeta>(
  'FETCH_COMPANY_UPDATE_SUCCESS',
);
/** For optimistic updates. */
export const COMPANY_CHANGE = defineAction<CompanyIdMeta & { changes: Partial<Company> }>('COMPANY_CHANGE');
/**
 * The company stays in the store as a deleted one. With `deleteMemberships`, its members have also left the location.
 */
export const FETCH_COMPANY_DELETE_SUCCESS = defineResponseAction<
  CompanyResponse,
  CompanyIdMeta & { deleteMemberships: boolean }
>('FETCH_COMPANY_DELETE_SUCCESS');
export const FETCH_COMPANY_RESTORE_SUCCESS = defineResponseAction<CompanyResponse>('FETCH_COMPANY_RESTORE_SUCCESS');

export const FETCH_COMPANY_PLAN_ASSIGN_SUCCESS = defineResponseAction<CompanyResponse, CompanyIdMeta>(
  'FETCH_COMPANY_PLAN_ASSIGN_SUCCESS',
);
export const FETCH_COMPANY_PLAN_UPDATE_SUCCESS = defineResponseAction<CompanyResponse, CompanyIdMeta>(
  'FETCH_COMPANY_PLAN_UPDATE_SUCCESS',
);
export const FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS = defineVoidAction<CompanyIdMeta>(
  'FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS',
);

export const FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS = defineResponseAction<{ membership: Membership }>(
  'FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS',
);
export const FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS = defineResponseAction<{ memberships: Membership[] }>(
  'FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS',
);
