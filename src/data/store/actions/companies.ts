import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { defineAction, defineAnswer, defineDone } from '../defineAction';

type Answer = { company: Company };
type ListAnswer = { companies: Company[] };
type OfCompany = { companyId: string };

export const FETCH_COMPANIES_GET_SUCCESS = defineAnswer<ListAnswer, { organizationRef: string }>(
  'FETCH_COMPANIES_GET_SUCCESS',
);
/** The deleted companies of a location. */
export const FETCH_COMPANIES_NONMEMBERS_GET_SUCCESS = defineAnswer<ListAnswer, { organizationRef: string }>(
  'FETCH_COMPANIES_NONMEMBERS_GET_SUCCESS',
);
export const FETCH_COMPANIES_MY_GET_SUCCESS = defineAnswer<ListAnswer>('FETCH_COMPANIES_MY_GET_SUCCESS');

export const FETCH_COMPANY_GET_SUCCESS = defineAnswer<Answer>('FETCH_COMPANY_GET_SUCCESS');
export const FETCH_COMPANY_MY_GET_SUCCESS = defineAnswer<Answer>('FETCH_COMPANY_MY_GET_SUCCESS');
export const FETCH_COMPANY_CREATE_SUCCESS = defineAnswer<Answer>('FETCH_COMPANY_CREATE_SUCCESS');
export const FETCH_COMPANY_UPDATE_SUCCESS = defineAnswer<Answer, OfCompany>('FETCH_COMPANY_UPDATE_SUCCESS');
/** Some fields have changed here; the answer of the server holds them too. */
export const COMPANY_CHANGE = defineAction<OfCompany & { changes: Partial<Company> }>('COMPANY_CHANGE');
/** The company stays, as a deleted one; its members leave the location with it or the company alone. */
export const FETCH_COMPANY_DELETE_SUCCESS = defineAnswer<Answer, OfCompany & { deleteMemberships: boolean }>(
  'FETCH_COMPANY_DELETE_SUCCESS',
);
export const FETCH_COMPANY_RESTORE_SUCCESS = defineAnswer<Answer>('FETCH_COMPANY_RESTORE_SUCCESS');

export const FETCH_COMPANY_PLAN_ASSIGN_SUCCESS = defineAnswer<Answer, OfCompany>('FETCH_COMPANY_PLAN_ASSIGN_SUCCESS');
export const FETCH_COMPANY_PLAN_UPDATE_SUCCESS = defineAnswer<Answer, OfCompany>('FETCH_COMPANY_PLAN_UPDATE_SUCCESS');
export const FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS = defineDone<OfCompany>('FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS');

export const FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS = defineAnswer<{ membership: Membership }>(
  'FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS',
);
export const FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS = defineAnswer<{ memberships: Membership[] }>(
  'FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS',
);
