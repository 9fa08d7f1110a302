import type { Visit } from '@/data/records/visit';
import type { VisitorContact } from '@/data/records/visitorContact';
import type { VisitRequest } from '@/data/records/visitRequest';
import {
  FETCH_VISITORS_CONTACT_CREATE_SUCCESS,
  FETCH_VISITORS_CONTACT_GET_SUCCESS,
  FETCH_VISITORS_CONTACTS_ALL_GET_SUCCESS,
  FETCH_VISITORS_REQUEST_APPROVE_SUCCESS,
  FETCH_VISITORS_REQUEST_GET_SUCCESS,
  FETCH_VISITORS_REQUEST_REJECT_SUCCESS,
  FETCH_VISITORS_REQUESTS_ALL_GET_SUCCESS,
  FETCH_VISITORS_REQUESTS_GET_SUCCESS,
  FETCH_VISITORS_VISIT_CANCEL_SUCCESS,
  FETCH_VISITORS_VISIT_CREATE_SUCCESS,
  FETCH_VISITORS_VISIT_GET_SUCCESS,
  FETCH_VISITORS_VISIT_UPDATE_SUCCESS,
  FETCH_VISITORS_VISITS_ALL_GET_SUCCESS,
  FETCH_VISITORS_VISITS_GET_SUCCESS,
  VISIT_REQUEST_REMOVE,
} from '../actions/visitors';
import { defineSlice } from '../defineSlice';
import {
  addItem,
  addItems,
  isOfOtherOrganization,
  itemUpdateIfNotDeepEqualReducer,
  mergeItemsPage,
  removeItem,
} from '../lists';

interface State {
  contacts: VisitorContact[];
  requests: VisitRequest[];
  visits: Visit[];
}

export const visitorsReducers = defineSlice<State>({
  name: 'visitorsReducers',
  initial: { contacts: [], requests: [], visits: [] },
  on: (on) => {
    on(FETCH_VISITORS_CONTACTS_ALL_GET_SUCCESS, ({ contacts }, { meta, payload }) => ({
      contacts: mergePage(contacts, payload.contacts, meta),
    }));
    on([FETCH_VISITORS_CONTACT_CREATE_SUCCESS, FETCH_VISITORS_CONTACT_GET_SUCCESS], ({ contacts }, { payload }) => ({
      contacts: addItem(contacts, payload.contact),
    }));

    on(FETCH_VISITORS_REQUESTS_ALL_GET_SUCCESS, ({ requests }, { meta, payload }) => ({
      requests: mergePage(requests, payload.visitRequests, meta),
    }));
    on(FETCH_VISITORS_REQUESTS_GET_SUCCESS, ({ requests }, { meta, payload }) => ({
      requests: addItems(requests, payload.visitRequests, (request) => !isOfHost(request, meta)),
    }));
    on(FETCH_VISITORS_REQUEST_GET_SUCCESS, ({ requests }, { payload }) => ({
      requests: itemUpdateIfNotDeepEqualReducer(requests, payload.visitRequest),
    }));
    on(FETCH_VISITORS_REQUEST_APPROVE_SUCCESS, ({ requests, visits }, { meta, payload }) => ({
      requests: removeItem(requests, meta.visitRequestId),
      visits: addItem(visits, payload.visit),
    }));
    on(FETCH_VISITORS_REQUEST_REJECT_SUCCESS, ({ requests }, { meta }) => ({
      requests: removeItem(requests, meta.visitRequestId),
    }));
    on(VISIT_REQUEST_REMOVE, ({ requests }, { visitRequestId }) => ({
      requests: removeItem(requests, visitRequestId),
    }));

    on(FETCH_VISITORS_VISITS_ALL_GET_SUCCESS, ({ visits }, { meta, payload }) => ({
      visits: mergePage(visits, payload.visits, meta),
    }));
    on(FETCH_VISITORS_VISITS_GET_SUCCESS, ({ visits }, { meta, payload }) => ({
      visits: addItems(visits, payload.visits, (visit) => !isOfHost(visit, meta)),
    }));
    on(
      [FETCH_VISITORS_VISIT_CREATE_SUCCESS, FETCH_VISITORS_VISIT_GET_SUCCESS, FETCH_VISITORS_VISIT_UPDATE_SUCCESS],
      ({ visits }, { payload }) => ({ visits: addItem(visits, payload.visit) }),
    );
    on(FETCH_VISITORS_VISIT_CANCEL_SUCCESS, ({ visits }, { meta }) => ({
      visits: removeItem(visits, meta.visitId),
    }));
  },
});

const mergePage = <Item extends VisitorContact | VisitRequest | Visit>(
  items: Item[],
  page: Item[],
  { organizationId, searchQueryNext }: { organizationId?: string; searchQueryNext?: string | null },
) => mergeItemsPage(items, page, searchQueryNext, isOfOtherOrganization(organizationId));

const isOfHost = (
  { organizationRef, userRefHost }: VisitRequest | Visit,
  { organizationId, userRef }: { organizationId: string; userRef: string },
) => organizationRef === organizationId && userRefHost === userRef;
