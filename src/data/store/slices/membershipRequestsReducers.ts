import type { MembershipRequest } from '@/data/records/membershipRequest';
import { FETCH_COMPANY_GET_SUCCESS, FETCH_COMPANY_UPDATE_SUCCESS } from '../actions/companies';
import {
  FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS,
  FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS,
  FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS,
  FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS,
  FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS,
  FETCH_MEMBERSHIP_REQUEST_UPDATE_SUCCESS,
  FETCH_MEMBERSHIP_REQUESTS_COMPANY_GET_SUCCESS,
  FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS,
  MEMBERSHIP_REQUEST_REMOVE,
} from '../actions/membershipRequests';
import { FETCH_MEMBERSHIPS_MY_GET_SUCCESS } from '../actions/memberships';
import { defineListSlice } from '../defineListSlice';
import {
  addItems,
  isOfOtherOrganization,
  itemsUpdateIfNotDeepEqualReducer,
  itemUpdateIfNotDeepEqualReducer,
  removeItem,
  updateItems,
} from '../lists';
import { createCompanyTitleUpdate } from './companyCopies';

export const membershipRequestsReducers = defineListSlice<{ membershipRequests: MembershipRequest[] }>(
  'membershipRequests',
  (on) => {
    on(FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS, (requests, { meta, payload }) =>
      itemsUpdateIfNotDeepEqualReducer(
        requests,
        payload.membershipRequests,
        isOfOtherOrganization(meta.organizationId),
      ),
    );
    on(FETCH_MEMBERSHIP_REQUESTS_COMPANY_GET_SUCCESS, (requests, { meta, payload }) =>
      itemsUpdateIfNotDeepEqualReducer(
        requests,
        payload.membershipRequests,
        ({ companyRef }) => companyRef !== meta.companyId,
      ),
    );
    on([FETCH_COMPANY_GET_SUCCESS, FETCH_COMPANY_UPDATE_SUCCESS], (requests, { payload }) =>
      updateItems(requests, createCompanyTitleUpdate(payload.company)),
    );
    on(FETCH_MEMBERSHIPS_MY_GET_SUCCESS, (requests, { meta, payload }) =>
      addItems(requests, payload.membershipRequests, ({ userRef }) => userRef !== meta.userRef),
    );
    on(
      [
        FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS,
        FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS,
        FETCH_MEMBERSHIP_REQUEST_UPDATE_SUCCESS,
      ],
      (requests, { payload }) => itemUpdateIfNotDeepEqualReducer(requests, payload.membershipRequest),
    );
    on(
      [
        FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS,
        FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS,
        FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS,
      ],
      (requests, { meta }) => removeItem(requests, meta.membershipRequestId),
    );
    on(MEMBERSHIP_REQUEST_REMOVE, (requests, { membershipRequestId }) => removeItem(requests, membershipRequestId));
  },
);
