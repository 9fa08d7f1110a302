import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import type { Plan } from '@/data/records/plan';
import type { Transaction } from '@/data/records/transaction';
import { defineResponseAction, defineVoidAction } from '../defineAction';

export const FETCH_PLANS_GET_SUCCESS = defineResponseAction<{ plans: Plan[] }, { organizationId: string }>(
  'FETCH_PLANS_GET_SUCCESS',
);
export const FETCH_PLAN_GET_SUCCESS = defineResponseAction<{ plan: Plan }>('FETCH_PLAN_GET_SUCCESS');
export const FETCH_PLAN_CREATE_SUCCESS = defineResponseAction<{ plan: Plan }>('FETCH_PLAN_CREATE_SUCCESS');
export const FETCH_PLAN_UPDATE_SUCCESS = defineResponseAction<{ plan: Plan }>('FETCH_PLAN_UPDATE_SUCCESS');
export const FETCH_PLAN_DELETE_SUCCESS = defineVoidAction<{ planId: string }>('FETCH_PLAN_DELETE_SUCCESS');

/** The user has bought a plan for themselves or their company. */
export const FETCH_PLAN_SUBSCRIBE_SUCCESS = defineResponseAction<{
  company?: Company;
  membership?: Membership;
  subscription: { transaction?: Transaction };
  paymentRequest?: PaymentRequest;
}>('FETCH_PLAN_SUBSCRIBE_SUCCESS');
