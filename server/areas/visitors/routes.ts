import { randomInt } from 'node:crypto';
import { hasMembershipRoleVisitorsAccess } from '@/data/access/access';
import * as exceptions from '@/data/api/exceptions';
import { DAY } from '@/data/dates/durations';
import { isStringFilled } from '@/data/forms/validation';
import { BADGE_TYPE_VISIT_REQUEST } from '@/data/records/badge';
import type { Visit } from '@/data/records/visit';
import type { VisitorContact } from '@/data/records/visitorContact';
import type { VisitRequest } from '@/data/records/visitRequest';
import { isPhoneNumberEmptyOrValid } from '@/data/texts/phoneNumbers';
import {
  assertAdministrator,
  assertAllowed,
  findActiveMembership,
  findOrganization,
  getRole,
  isAdministrator,
} from '../../access';
import { findAccountByEmail } from '../../accounts';
import type { AddAreaRoutes, Call } from '../../api';
import type { Data } from '../../data/data';
import { parseSingleLineText } from '../../fields';
import { isDayOver, isDayUpcoming } from '../../history';
import { normalizeEmail } from '../../mails';
import { paginate } from '../../paging';
import { findRecord, parseDate, parseObject, parseString } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { notifyUser } from '../../userNotifications';
import { cancelVisit, rejectVisitRequest, removeVisitRequest, sendVisitInvitation } from './hosting';
import { serializeVisit, serializeVisitRequest } from './serialize';

/** Visits that a host has registered, and requests of visitors who ask for a host at the reception. */
export const addRoutes: AddAreaRoutes = ({ get, post, put, delete: remove }) => {
  get('/visits/v1.0', (call) => ({
    visits: call.data.visits.filter(isHostedByViewer(call)).map((visit) => serializeVisit(call, visit)),
  }));
  get('/visits/v1.0/requests', (call) => ({
    visitRequests: call.data.visitRequests
      .filter(isHostedByViewer(call))
      .map((request) => serializeVisitRequest(call, request)),
  }));

  get('/visits/v1.0/all', (call) => {
    const visits = filterByLocation(call, call.data.visits);
    return paginate(
      'visits',
      visits,
      call.query,
      ({ date }) => date,
      (visit) => serializeVisit(call, visit),
    );
  });
  get('/visits/v1.0/requests/all', (call) => {
    const requests = filterByLocation(call, call.data.visitRequests);
    return paginate('visitRequests', requests, call.query, getCreateDate, (request) =>
      serializeVisitRequest(call, request),
    );
  });
  get('/visits/v1.0/contacts/all', (call) => {
    const contacts = filterByLocation(call, call.data.visitorContacts);
    return paginate('contacts', contacts, call.query, getCreateDate, (contact) => contact);
  });

  post('/visits/v1.0', (call) => {
    const sent = parseObject(call.body.visit);
    const { id: organizationRef } = findOrganization(call, sent.organizationRef);
    assertCanHost(call, organizationRef);
    const visit = createVisit(call, {
      ...parseVisitor(sent),
      organizationRef,
      comment: parseString(sent.comment).trim(),
      date: parseVisitDate(call, organizationRef, sent.date),
    });
    return { visit: serializeVisit(call, visit) };
  });

  get('/visits/v1.0/:visitId', (call) => {
    const visit = findVisit(call);
    assertAllowed(canManageVisit(call, visit) || visit.userRefVisitor === call.viewer.userRef);
    return { visit: serializeVisit(call, visit) };
  });

  put('/visits/v1.0/:visitId', (call) => {
    const visit = findVisit(call);
    assertAllowed(canManageVisit(call, visit));
    assertCanHost(call, visit.organizationRef);
    const sent = parseObject(call.body.visit);
    const isMoved = !visit.checkInDate && Date.parse(parseString(sent.date)) !== Date.parse(visit.date);
    if (isMoved) {
      visit.date = parseVisitDate(call, visit.organizationRef, sent.date);
      sendVisitInvitation(call, visit, { isMoved });
    }
    visit.comment = parseString(sent.comment).trim();
    return { visit: serializeVisit(call, visit) };
  });

  remove('/visits/v1.0/:visitId', (call) => {
    const visit = findVisit(call);
    assertAllowed(canManageVisit(call, visit));
    if (visit.checkInDate)
      throw new RequestError(exceptions.EXCEPTION_VISIT_ALREADY_CHECKED_IN, 'The visitor is here.');
    cancelVisit(call, visit);
  });

  post('/visits/v1.0/checkin', (call) => {
    const visit = findVisitByCode(call);
    if (visit.checkInDate && !visit.checkOutDate)
      throw createAlreadyCheckedInOrOutError(call, visit, exceptions.EXCEPTION_VISIT_ALREADY_CHECKED_IN);
    // Visitors can leave and come back, for example for lunch.
    Object.assign(visit, { checkInDate: new Date().toISOString(), checkOutDate: undefined });
    const { id: visitId, organizationRef: organizationId } = visit;
    // Omit the viewer: hosts must be notified even if they are signed in on the reception's tablet.
    notifyUser({ data: call.data }, visit.userRefHost, {
      title: `${visit.visitorName} is here`,
      text: 'Your visitor has checked in.',
      payload: { type: 'VISIT_CHECK_IN_PUSH', organizationId, visitId },
      page: `${organizationId}/visitors/${visitId}`,
    });
    return { visit: serializeVisit(call, visit) };
  });

  post('/visits/v1.0/checkout', (call) => {
    // Visitors can check out on the next day, because some stay past midnight.
    const visit = findVisitByCode(call, { daysLate: 1 });
    if (!visit.checkInDate)
      throw new RequestError(exceptions.EXCEPTION_VISIT_NOT_CHECKED_IN, 'The visitor has not come.');
    if (visit.checkOutDate)
      throw createAlreadyCheckedInOrOutError(call, visit, exceptions.EXCEPTION_VISIT_ALREADY_CHECKED_OUT);
    visit.checkOutDate = new Date().toISOString();
    return { visit: serializeVisit(call, visit) };
  });

  post('/visits/v1.0/requests', (call) => {
    const { data, body } = call;
    const sent = parseObject(body.visitRequest);
    const organization = findOrganization(call, sent.organizationRef);
    const { id: organizationRef } = organization;
    assertAdministrator(call, organizationRef);
    const host = findActiveMembership(data, organizationRef, sent.userRefHost);
    if (!host || !hasMembershipRoleVisitorsAccess(host.roleType, organization))
      throw new RequestError(exceptions.EXCEPTION_USER_NOT_FOUND, 'Nobody here receives visitors by that name.');

    const { userRef } = host;
    const request = {
      ...parseVisitor(sent),
      id: createId(),
      organizationRef,
      userRefHost: userRef,
      createDate: new Date().toISOString(),
    };
    data.visitRequests.push(request);
    data.badges.push({ type: BADGE_TYPE_VISIT_REQUEST, organizationRef, visitRequestRef: request.id, userRef });
    notifyUser({ data }, userRef, {
      title: `${request.visitorName} is here to see you`,
      text: 'Approve or reject the visit request.',
      payload: { type: 'VISIT_REQUEST_PUSH', organizationId: organizationRef, visitRequestId: request.id },
      page: `${organizationRef}/visitors/requests/${request.id}`,
    });
    return { visitRequest: serializeVisitRequest(call, request) };
  });

  get('/visits/v1.0/requests/:requestId', (call) => {
    const request = findVisitRequest(call);
    assertAllowed(canManageVisit(call, request));
    return { visitRequest: serializeVisitRequest(call, request) };
  });

  post('/visits/v1.0/requests/:requestId/approve', (call) => {
    const request = findOwnVisitRequest(call);
    assertCanHost(call, request.organizationRef);
    removeVisitRequest(call.data, request);
    const { id: visitRequestRef, createDate, ...visitor } = request;
    const visit = createVisit(call, { ...visitor, visitRequestRef, date: new Date().toISOString() });
    return { visit: serializeVisit(call, visit) };
  });

  post('/visits/v1.0/requests/:requestId/reject', (call) => {
    rejectVisitRequest(call.data, findOwnVisitRequest(call));
  });

  post('/visits/v1.0/contacts', (call) => {
    const sent = parseObject(call.body.contact);
    const { id: organizationRef } = findOrganization(call, sent.organizationRef);
    assertAdministrator(call, organizationRef);
    const date = new Date().toISOString();
    const contact: VisitorContact = { ...parseVisitor(sent), id: createId(), organizationRef, createDate: date, date };
    call.data.visitorContacts.push(contact);
    return { contact };
  });

  get('/visits/v1.0/contacts/:contactId', (call) => {
    const { data, parameters } = call;
    const contact = findRecord(data.visitorContacts, parameters.contactId, exceptions.EXCEPTION_INVALID_PARAMS);
    assertAdministrator(call, contact.organizationRef);
    return { contact };
  });
};

type RecordWithHost = Pick<Visit | VisitRequest, 'organizationRef' | 'userRefHost'>;

const isHostedByViewer =
  ({ viewer, query }: Call) =>
  ({ organizationRef, userRefHost }: RecordWithHost) =>
    userRefHost === viewer.userRef && organizationRef === query.organizationRef;

const canManageVisit = (call: Call, { organizationRef, userRefHost }: RecordWithHost) =>
  userRefHost === call.viewer.userRef || isAdministrator(call, organizationRef);

/** Throws if the viewer can't receive visitors at the location, or not any more. */
function assertCanHost(call: Call, organizationRef: string) {
  const organization = findOrganization(call, organizationRef);
  assertAllowed(hasMembershipRoleVisitorsAccess(getRole(call, organizationRef), organization));
}

function filterByLocation<R extends { organizationRef: string }>(call: Call, records: R[]): R[] {
  const { organizationRef } = call.query;
  assertAdministrator(call, organizationRef);
  return records.filter((record) => record.organizationRef === organizationRef);
}

const getCreateDate = ({ createDate }: { createDate: string }) => createDate;

const findVisit = ({ data, parameters }: Call<{ visitId: string }>) =>
  findRecord(data.visits, parameters.visitId, exceptions.EXCEPTION_INVALID_PARAMS);

const findVisitRequest = ({ data, parameters }: Call<{ requestId: string }>) =>
  findRecord(data.visitRequests, parameters.requestId, exceptions.EXCEPTION_VISIT_REQUEST_NOT_FOUND);

/** Finds a request to approve or reject. Only its host can do that. */
function findOwnVisitRequest(call: Call<{ requestId: string }>): VisitRequest {
  const request = findVisitRequest(call);
  assertAllowed(request.userRefHost === call.viewer.userRef);
  return request;
}

function parseVisitor(sent: Record<string, unknown>) {
  const read = (field: string) => parseSingleLineText(sent[field]).trim();
  const visitor = {
    visitorName: read('visitorName'),
    visitorSurname: read('visitorSurname'),
    visitorEmail: normalizeEmail(sent.visitorEmail),
    visitorPhoneNumber: read('visitorPhoneNumber'),
  };
  if (!isStringFilled(visitor.visitorName) || !isPhoneNumberEmptyOrValid(visitor.visitorPhoneNumber))
    throw new RequestError(
      exceptions.EXCEPTION_INVALID_PARAMS,
      'The visitor needs a name, and a phone number that works.',
    );
  return visitor;
}

/** Accepts any time of the current day, because the form suggests the time at which it was opened. */
function parseVisitDate(call: Call, organizationRef: string, sent: unknown): string {
  const date = parseDate(sent);
  if (!date || isDayOver(call, organizationRef, date))
    throw new RequestError(exceptions.EXCEPTION_VISIT_DATE_NOT_VALID, 'The visit would be in the past.');
  return date;
}

type NewVisit = Omit<Visit, 'id' | 'code' | 'userRefHost'>;

/** Creates a visit with the viewer as host. */
function createVisit(call: Call, visit: NewVisit): Visit {
  const { data, viewer } = call;
  const registered: Visit = {
    ...visit,
    id: createId(),
    code: createVisitCode(data, visit.organizationRef),
    createDate: new Date().toISOString(),
    userRefHost: viewer.userRef,
    userRefVisitor: findAccountByEmail(data, visit.visitorEmail)?.userRef,
  };
  data.visits.push(registered);
  sendVisitInvitation(call, registered);
  return registered;
}

/** Excludes letters and digits that look alike. */
const CODE_CHARACTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

function createVisitCode(data: Data, organizationRef: string): string {
  const code = Array.from({ length: 6 }, () => CODE_CHARACTERS[randomInt(CODE_CHARACTERS.length)]).join('');
  const isTaken = data.visits.some((visit) => visit.organizationRef === organizationRef && visit.code === code);
  return isTaken ? createVisitCode(data, organizationRef) : code;
}

const createInvalidCodeError = () =>
  new RequestError(exceptions.EXCEPTION_CODE_NOT_VALID, 'No visit of today has this code.');

/** Finds today's visit by the code entered at the reception. `daysLate` extends the time after the visit. */
function findVisitByCode(call: Call, { daysLate = 0 } = {}): Visit {
  const { organizationRef } = call.body;
  assertAdministrator(call, organizationRef);
  const code = parseString(call.body.code).toUpperCase();
  const visit = call.data.visits.find((each) => each.organizationRef === organizationRef && each.code === code);
  const isOver = !visit || isDayOver(call, visit.organizationRef, Date.parse(visit.date) + daysLate * DAY);
  if (isOver || isDayUpcoming(call, visit.organizationRef, visit.date)) throw createInvalidCodeError();
  return visit;
}

const createAlreadyCheckedInOrOutError = (call: Call, visit: Visit, type: string) =>
  new RequestError(type, 'That was done before.', 400, { visit: serializeVisit(call, visit) });
