import type { Company } from '@/data/records/company';
import {
  COMPANY_CHANGE,
  FETCH_COMPANIES_GET_SUCCESS,
  FETCH_COMPANIES_MY_GET_SUCCESS,
  FETCH_COMPANIES_NONMEMBERS_GET_SUCCESS,
  FETCH_COMPANY_CREATE_SUCCESS,
  FETCH_COMPANY_DELETE_SUCCESS,
  FETCH_COMPANY_GET_SUCCESS,
  FETCH_COMPANY_MY_GET_SUCCESS,
  FETCH_COMPANY_PLAN_ASSIGN_SUCCESS,
  FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS,
  FETCH_COMPANY_PLAN_UPDATE_SUCCESS,
  FETCH_COMPANY_RESTORE_SUCCESS,
  FETCH_COMPANY_UPDATE_SUCCESS,
} from '../actions/companies';
import { FETCH_PLAN_SUBSCRIBE_SUCCESS } from '../actions/plans';
import { defineListSlice } from '../defineListSlice';
import { itemsUpdateIfNotDeepEqualReducer, itemUpdateIfNotDeepEqualReducer, updateItem } from '../lists';
import { omitSubscription } from './omitSubscription';

/** Deleted companies are kept, because locations list them separately, and former members refer to them. */
export const companiesReducers = defineListSlice<{ companies: Company[] }>('companies', (on) => {
  on(FETCH_COMPANIES_GET_SUCCESS, (companies, { meta, payload }) =>
    itemsUpdateIfNotDeepEqualReducer(
      companies,
      payload.companies,
      ({ deleteDate, organizationRef }) => organizationRef !== meta.organizationRef || Boolean(deleteDate),
    ),
  );
  on(FETCH_COMPANIES_NONMEMBERS_GET_SUCCESS, (companies, { meta, payload }) =>
    itemsUpdateIfNotDeepEqualReducer(
      companies,
      payload.companies,
      ({ deleteDate, organizationRef }) => organizationRef !== meta.organizationRef || !deleteDate,
    ),
  );
  on(FETCH_COMPANIES_MY_GET_SUCCESS, (companies, { payload }) =>
    itemsUpdateIfNotDeepEqualReducer(companies, payload.companies, () => true),
  );
  on(
    [
      FETCH_COMPANY_CREATE_SUCCESS,
      FETCH_COMPANY_GET_SUCCESS,
      FETCH_COMPANY_MY_GET_SUCCESS,
      FETCH_COMPANY_PLAN_ASSIGN_SUCCESS,
      FETCH_COMPANY_RESTORE_SUCCESS,
      FETCH_PLAN_SUBSCRIBE_SUCCESS,
    ],
    (companies, { payload }) => itemUpdateIfNotDeepEqualReducer(companies, payload.company),
  );
  on(
    [FETCH_COMPANY_DELETE_SUCCESS, FETCH_COMPANY_PLAN_UPDATE_SUCCESS, FETCH_COMPANY_UPDATE_SUCCESS],
    (companies, { meta, payload }) => updateItem(companies, meta.companyId, () => payload.company),
  );
  on(COMPANY_CHANGE, (companies, { companyId, changes }) =>
    updateItem(companies, companyId, (company) => ({ ...company, ...changes })),
  );
  on(FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS, (companies, { meta }) =>
    updateItem(companies, meta.companyId, omitSubscription),
  );
});
