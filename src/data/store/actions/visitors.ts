import type { Visit } from '@/data/records/visit';
import type { VisitorContact } from '@/data/records/visitorContact';
import type { VisitRequest } from '@/data/records/visitRequest';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

/** For lists with all records of a location. `searchQueryNext` is the query of this page. */
type VisitorsPageMeta = { organizationId?: string; searchQueryNext?: string | null };
type VisitorsPageResponse = { searchQueryNext?: string | null };
/** For lists with the visits or visit requests of one host. */
type HostMeta = { organizationId: string; userRef: string };

export const FETCH_VISITORS_VISITS_GET_SUCCESS = defineResponseAction<{ visits: Visit[] }, HostMeta>(
  'FETCH_VISITORS_VISITS_GET_SUCCESS',
);
export const FETCH_VISITORS_VISITS_ALL_GET_SUCCESS = defineResponseAction<
  VisitorsPageResponse & { visits: Visit[] },
  VisitorsPageMeta
>('FETCH_VISITORS_VISITS_ALL_GET_SUCCESS');
export const FETCH_VISITORS_VISIT_GET_SUCCESS = defineResponseAction<{ visit: Visit }>(
  'FETCH_VISITORS_VISIT_GET_SUCCESS',
);
export const FETCH_VISITORS_VISIT_CREATE_SUCCESS = defineResponseAction<{ visit: Visit }>(
  'FETCH_VISITORS_VISIT_CREATE_SUCCESS',
);
export const FETCH_VISITORS_VISIT_UPDATE_SUCCESS = defineResponseAction<{ visit: Visit }>(
  'FETCH_VISITORS_VISIT_UPDATE_SUCCESS',
);
export const FETCH_VISITORS_VISIT_CANCEL_SUCCESS = defineVoidAction<{ visitId: string }>(
  'FETCH_VISITORS_VISIT_CANCEL_SUCCESS',
);

export const FETCH_VISITORS_REQUESTS_GET_SUCCESS = defineResponseAction<{ visitRequests: VisitRequest[] }, HostMeta>(
  'FETCH_VISITORS_REQUESTS_GET_SUCCESS',
);
export const FETCH_VISITORS_REQUESTS_ALL_GET_SUCCESS = defineResponseAction<
  VisitorsPageResponse & { visitRequests: VisitRequest[] },
  VisitorsPageMeta
>('FETCH_VISITORS_REQUESTS_ALL_GET_SUCCESS');
export const FETCH_VISITORS_REQUEST_GET_SUCCESS = defineResponseAction<{ visitRequest: VisitRequest }>(
  'FETCH_VISITORS_REQUEST_GET_SUCCESS',
);
/** The response contains the new visit. */
export const FETCH_VISITORS_REQUEST_APPROVE_SUCCESS = defineResponseAction<
  { visit: Visit },
  { visitRequestId: string }
>('FETCH_VISITORS_REQUEST_APPROVE_SUCCESS');
export const FETCH_VISITORS_REQUEST_REJECT_SUCCESS = defineVoidAction<{ visitRequestId: string }>(
  'FETCH_VISITORS_REQUEST_REJECT_SUCCESS',
);
export const VISIT_REQUEST_REMOVE = defineAction<{ visitRequestId: string }>('VISIT_REQUEST_REMOVE');

export const FETCH_VISITORS_CONTACTS_ALL_GET_SUCCESS = defineResponseAction<
  VisitorsPageResponse & { contacts: VisitorContact[] },
  VisitorsPageMeta
>('FETCH_VISITORS_CONTACTS_ALL_GET_SUCCESS');
export const FETCH_VISITORS_CONTACT_GET_SUCCESS = defineResponseAction<{ contact: VisitorContact }>(
  'FETCH_VISITORS_CONTACT_GET_SUCCESS',
);
export const FETCH_VISITORS_CONTACT_CREATE_SUCCESS = defineResponseAction<{ contact: VisitorContact }>(
  'FETCH_VISITORS_CONTACT_CREATE_SUCCESS',
);
