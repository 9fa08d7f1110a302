import type { Visit } from '@/data/records/visit';
import type { VisitorContact } from '@/data/records/visitorContact';
import type { VisitRequest } from '@/data/records/visitRequest';
import { defineAction, defineAnswer, defineDone } from '../defineAction';

/** Everything of a location, page by page; `searchQueryNext` is what the page was asked for with. */
type OfLocation = { organizationId?: string; searchQueryNext?: string | null };
type PageAnswer = { searchQueryNext?: string | null };
/** What concerns one host. */
type OfHost = { organizationId: string; userRef: string };

export const FETCH_VISITORS_VISITS_GET_SUCCESS = defineAnswer<{ visits: Visit[] }, OfHost>(
  'FETCH_VISITORS_VISITS_GET_SUCCESS',
);
export const FETCH_VISITORS_VISITS_ALL_GET_SUCCESS = defineAnswer<PageAnswer & { visits: Visit[] }, OfLocation>(
  'FETCH_VISITORS_VISITS_ALL_GET_SUCCESS',
);
export const FETCH_VISITORS_VISIT_GET_SUCCESS = defineAnswer<{ visit: Visit }>('FETCH_VISITORS_VISIT_GET_SUCCESS');
export const FETCH_VISITORS_VISIT_CREATE_SUCCESS = defineAnswer<{ visit: Visit }>(
  'FETCH_VISITORS_VISIT_CREATE_SUCCESS',
);
export const FETCH_VISITORS_VISIT_UPDATE_SUCCESS = defineAnswer<{ visit: Visit }>(
  'FETCH_VISITORS_VISIT_UPDATE_SUCCESS',
);
export const FETCH_VISITORS_VISIT_CANCEL_SUCCESS = defineDone<{ visitId: string }>(
  'FETCH_VISITORS_VISIT_CANCEL_SUCCESS',
);

export const FETCH_VISITORS_REQUESTS_GET_SUCCESS = defineAnswer<{ visitRequests: VisitRequest[] }, OfHost>(
  'FETCH_VISITORS_REQUESTS_GET_SUCCESS',
);
export const FETCH_VISITORS_REQUESTS_ALL_GET_SUCCESS = defineAnswer<
  PageAnswer & { visitRequests: VisitRequest[] },
  OfLocation
>('FETCH_VISITORS_REQUESTS_ALL_GET_SUCCESS');
export const FETCH_VISITORS_REQUEST_GET_SUCCESS = defineAnswer<{ visitRequest: VisitRequest }>(
  'FETCH_VISITORS_REQUEST_GET_SUCCESS',
);
/** The answer holds the visit that came of the request. */
export const FETCH_VISITORS_REQUEST_APPROVE_SUCCESS = defineAnswer<{ visit: Visit }, { visitRequestId: string }>(
  'FETCH_VISITORS_REQUEST_APPROVE_SUCCESS',
);
export const FETCH_VISITORS_REQUEST_REJECT_SUCCESS = defineDone<{ visitRequestId: string }>(
  'FETCH_VISITORS_REQUEST_REJECT_SUCCESS',
);
export const VISIT_REQUEST_REMOVE = defineAction<{ visitRequestId: string }>('VISIT_REQUEST_REMOVE');

export const FETCH_VISITORS_CONTACTS_ALL_GET_SUCCESS = defineAnswer<
  PageAnswer & { contacts: VisitorContact[] },
  OfLocation
>('FETCH_VISITORS_CONTACTS_ALL_GET_SUCCESS');
export const FETCH_VISITORS_CONTACT_GET_SUCCESS = defineAnswer<{ contact: VisitorContact }>(
  'FETCH_VISITORS_CONTACT_GET_SUCCESS',
);
export const FETCH_VISITORS_CONTACT_CREATE_SUCCESS = defineAnswer<{ contact: VisitorContact }>(
  'FETCH_VISITORS_CONTACT_CREATE_SUCCESS',
);
