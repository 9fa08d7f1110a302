import type { Membership } from '@/data/records/membership';
import {
  FETCH_COMPANY_DELETE_SUCCESS,
  FETCH_COMPANY_GET_SUCCESS,
  FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS,
  FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS,
  FETCH_COMPANY_UPDATE_SUCCESS,
} from '../actions/companies';
import { FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS } from '../actions/membershipRequests';
import {
  FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS,
  FETCH_MEMBERSHIP_DELETE_SUCCESS,
  FETCH_MEMBERSHIP_GET_SUCCESS,
  FETCH_MEMBERSHIP_INVITE_SUCCESS,
  FETCH_MEMBERSHIP_MY_GET_SUCCESS,
  FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS,
  FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS,
  FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS,
  FETCH_MEMBERSHIP_UPDATE_SUCCESS,
  FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS,
  FETCH_MEMBERSHIPS_GET_SUCCESS,
  FETCH_MEMBERSHIPS_MY_GET_SUCCESS,
  FETCH_MEMBERSHIPS_NONMEMBERS_GET_SUCCESS,
  MEMBERSHIP_CHANGE,
  MEMBERSHIP_REMOVE,
} from '../actions/memberships';
import { FETCH_PLAN_SUBSCRIBE_SUCCESS } from '../actions/plans';
import { FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS } from '../actions/support';
import { defineListSlice } from '../defineListSlice';
import {
  addItems,
  filterItems,
  itemsUpdateIfNotDeepEqualReducer,
  itemUpdateIfNotDeepEqualReducer,
  removeItem,
  replaceItemsOfGroup,
  updateItem,
  updateItems,
} from '../lists';
import { createCompanyTitleUpdate } from './companyCopies';
import { omitSubscription } from './omitSubscription';

export const membershipsReducers = defineListSlice<{ memberships: Membership[] }>('memberships', (on) => {
  on(
    [
      FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS,
      FETCH_MEMBERSHIP_GET_SUCCESS,
      FETCH_MEMBERSHIP_INVITE_SUCCESS,
      FETCH_MEMBERSHIP_MY_GET_SUCCESS,
      FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS,
      FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS,
      FETCH_PLAN_SUBSCRIBE_SUCCESS,
    ],
    (memberships, { payload }) => itemUpdateIfNotDeepEqualReducer(memberships, payload.membership),
  );
  on(
    [FETCH_MEMBERSHIP_DELETE_SUCCESS, FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS, FETCH_MEMBERSHIP_UPDATE_SUCCESS],
    (memberships, { meta, payload }) => updateItem(memberships, meta.membershipId, () => payload.membership),
  );
  on(MEMBERSHIP_CHANGE, (memberships, { membershipId, changes }) =>
    updateItem(memberships, membershipId, (membership) => ({ ...membership, ...changes })),
  );
  on(MEMBERSHIP_REMOVE, (memberships, { membershipId }) => removeItem(memberships, membershipId));
  on(FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS, (memberships, { meta }) =>
    updateItem(memberships, meta.membershipId, omitSubscription),
  );

  on(FETCH_MEMBERSHIPS_GET_SUCCESS, (memberships, { meta, payload }) =>
    itemsUpdateIfNotDeepEqualReducer(
      memberships,
      payload.memberships,
      ({ organizationRef, type }) => organizationRef !== meta.organizationId || type !== 'member',
    ),
  );
  on(FETCH_MEMBERSHIPS_NONMEMBERS_GET_SUCCESS, (memberships, { meta, payload }) =>
    itemsUpdateIfNotDeepEqualReducer(
      memberships,
      payload.memberships,
      ({ organizationRef, type }) => organizationRef !== meta.organizationId || type !== 'nonmember',
    ),
  );
  on(FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS, (memberships, { meta, payload }) =>
    replaceItemsOfGroup(
      memberships,
      payload.memberships,
      ({ companyRef }) => companyRef === meta.companyId,
      removeCompanyFields,
    ),
  );
  on(FETCH_MEMBERSHIPS_MY_GET_SUCCESS, (memberships, { meta, payload }) =>
    addItems(memberships, payload.memberships, ({ userRef }) => userRef !== meta.userRef),
  );

  on(FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS, (memberships, { payload }) => addItems(memberships, payload.memberships));
  on([FETCH_COMPANY_GET_SUCCESS, FETCH_COMPANY_UPDATE_SUCCESS], (memberships, { payload }) =>
    updateItems(memberships, createCompanyTitleUpdate(payload.company)),
  );
  on(FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS, (memberships, { meta }) =>
    updateItem(memberships, meta.membershipId, removeCompanyFields),
  );
  on(FETCH_COMPANY_DELETE_SUCCESS, (memberships, { meta: { companyId, deleteMemberships } }) =>
    deleteMemberships
      ? filterItems(memberships, ({ companyRef }) => companyRef !== companyId)
      : updateItems(memberships, (membership) =>
          membership.companyRef === companyId ? removeCompanyFields(membership) : membership,
        ),
  );

  on(FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS, (memberships, { meta, payload }) => {
    const managerIds = new Set(payload.membershipsWithSupportManagerPermission.map(({ id }) => id));
    return updateItems(memberships, (membership) =>
      membership.organizationRef === meta.organizationId || managerIds.has(membership.id)
        ? { ...membership, isSupportManager: managerIds.has(membership.id) }
        : membership,
    );
  });
});

const removeCompanyFields = (membership: Membership): Membership => ({
  ...membership,
  companyRef: null,
  company: undefined,
  companyPermission: undefined,
});
