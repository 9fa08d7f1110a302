import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { BADGE_TYPE_TICKET } from '@/data/records/badge';
import { TICKET_STATUS_ARRAY, TICKET_STATUS_NEW, TICKET_TYPE_ARRAY } from '@/data/records/ticket';
import {
  TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED,
  TICKET_ACTIVITY_TYPE_COMMENT,
  TICKET_ACTIVITY_TYPE_STATUS_UPDATED,
  TICKET_ACTIVITY_TYPE_TICKET_CREATED,
} from '@/data/records/ticketActivity';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import {
  assertAdministrator,
  assertAllowed,
  findBuyerRef,
  findOrganization,
  isAdministrator,
  listAdministrators,
  type RequestContext,
} from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { findUploadedMedia } from '../../files';
import { sendPush } from '../../pushes';
import { findRecord, parseId, parseObject, parseString, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { assertShownValuesUnchanged } from '../../shownValues';
import { createUploadHandler } from '../../uploads';
import { canReadTicket, hasSupportAccess, isInTicketList } from './access';
import type { StoredTicket, StoredTicketActivity } from './data';
import { serializeActivity, serializeTicket } from './serialize';

/** Support tickets of a location. */
export const addRoutes: AddAreaRoutes = ({ open, get, post, put, delete: remove }) => {
  open.get('/support/v1.0/tickets', (call) => {
    const { id } = findOrganization(call, call.query.organizationRef);
    return {
      tickets: call.data.tickets
        .filter((ticket) => ticket.organizationRef === id && isInTicketList(call, ticket))
        .map((ticket) => serializeTicket(call, ticket)),
    };
  });

  get('/support/v1.0/tickets/:ticketId', (call) =>
    serializeTicketWithHistory(call, findReadableTicket(call, call.parameters.ticketId)),
  );

  post('/support/v1.0/tickets', (call) => {
    const { data } = call;
    const sent = parseObject(call.body.ticket);
    const { id: organizationRef } = findOrganization(call, sent.organizationRef);
    assertAllowed(hasSupportAccess(call, organizationRef));
    const createDate = new Date().toISOString();
    const ticket: StoredTicket = {
      id: createId(),
      number:
        Math.max(0, ...data.tickets.map((each) => (each.organizationRef === organizationRef ? each.number : 0))) + 1,
      organizationRef,
      description: parseRequiredText(sent.description),
      status: TICKET_STATUS_NEW,
      type: parseOneOf(TICKET_TYPE_ARRAY, sent.type),
      userRefRequester: findBuyerRef(call, organizationRef, sent.userRefRequester),
      userRefAssignee: null,
      createDate,
      updateDate: createDate,
    };
    data.tickets.push(ticket);
    addTicketActivity(call, ticket, { type: TICKET_ACTIVITY_TYPE_TICKET_CREATED });
    notifyInvolvedUsers(call, ticket, 'New ticket');
    return serializeTicketWithHistory(call, ticket);
  });

  put('/support/v1.0/tickets/:ticketId/type', (call) => {
    const ticket = findManagedTicket(call);
    ticket.type = parseOneOf(TICKET_TYPE_ARRAY, call.body.type);
    return { ticket: serializeTicket(call, updateTicketDate(ticket)) };
  });

  put('/support/v1.0/tickets/:ticketId/status', (call) => {
    const ticket = findManagedTicket(call);
    const status = parseOneOf(TICKET_STATUS_ARRAY, call.body.status);
    if (status === ticket.status) return { ticket: serializeTicket(call, ticket) };
    ticket.status = status;
    const activity = addTicketActivity(call, ticket, {
      type: TICKET_ACTIVITY_TYPE_STATUS_UPDATED,
      ticketStatusAfter: status,
    });
    notifyUsers(call, ticket, 'The status of your ticket changed', [ticket.userRefRequester]);
    return { ticket: serializeTicket(call, ticket), activity };
  });

  put('/support/v1.0/tickets/:ticketId/assignee', (call) => {
    const ticket = findManagedTicket(call);
    const before = ticket.userRefAssignee ?? null;
    const after = parseString(call.body.userRefAssignee) || null;
    if (after === before) return { ticket: serializeTicket(call, ticket) };
    if (after && !listAdministrators(call.data, ticket.organizationRef).some(({ userRef }) => userRef === after))
      throw new RequestError(EXCEPTION_INVALID_PARAMS, 'Only administrators of the location take tickets on.');
    ticket.userRefAssignee = after;
    const activity = addTicketActivity(call, ticket, {
      type: TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED,
      userRefAssigneeBefore: before,
      userRefAssigneeAfter: after,
    });
    if (before) notifyUsers(call, ticket, 'A ticket is no longer assigned to you', [before]);
    if (after) notifyUsers(call, ticket, 'A ticket was assigned to you', [after]);
    return { ticket: serializeTicket(call, ticket), activity };
  });

  post('/support/v1.0/tickets/comment', (call) => {
    const sent = parseObject(call.body.activity);
    const ticket = findReadableTicket(call, sent.ticketRef);
    assertAllowed(hasSupportAccess(call, ticket.organizationRef));
    const [media] = findUploadedMedia(call.data, [{ key: sent.mediaKey }]);
    const content = media ? { media } : { text: parseRequiredText(sent.text) };
    const activity = addTicketActivity(call, ticket, { type: TICKET_ACTIVITY_TYPE_COMMENT, ...content });
    notifyInvolvedUsers(call, ticket, 'New comment');
    return { activity };
  });

  remove('/support/v1.0/tickets/comment/:activityId', (call) => {
    const { data, viewer, parameters } = call;
    const comments = data.ticketActivities.filter(({ type }) => type === TICKET_ACTIVITY_TYPE_COMMENT);
    const comment = findRecord(comments, parameters.activityId, EXCEPTION_INVALID_PARAMS);
    const { organizationRef } = findTicket(call, comment.ticketRef);
    assertAllowed(comment.userRef === viewer.userRef || isAdministrator(call, organizationRef));
    removeWhere(data.ticketActivities, (each) => each === comment);
  });

  post('/support/v1.0/tickets/media/upload_url', createUploadHandler('media'));

  put('/support/v1.0/managers', (call) => {
    const { data, query, body } = call;
    assertAdministrator(call, query.organizationRef);
    const chosen = Array.isArray(body.memberships) ? body.memberships.map((each) => parseId(parseObject(each).id)) : [];
    for (const membership of data.memberships)
      if (membership.organizationRef === query.organizationRef)
        membership.isSupportManager = chosen.includes(String(membership.id));
  });
};

const findTicket = ({ data }: RequestContext, id: unknown) => findRecord(data.tickets, id, EXCEPTION_INVALID_PARAMS);

function findReadableTicket(context: RequestContext, id: unknown) {
  const ticket = findTicket(context, id);
  assertAllowed(canReadTicket(context, ticket));
  return ticket;
}

function findManagedTicket(call: Call<{ ticketId: string }>) {
  const ticket = findTicket(call, call.parameters.ticketId);
  assertAdministrator(call, ticket.organizationRef);
  assertShownValuesUnchanged(call.body.seen, ticket);
  return ticket;
}

const serializeTicketWithHistory = (call: Call, ticket: StoredTicket) => ({
  ticket: serializeTicket(call, ticket),
  activities: call.data.ticketActivities
    .filter(({ ticketRef }) => ticketRef === ticket.id)
    .map((activity) => serializeActivity(call, ticket, activity)),
});

const updateTicketDate = (ticket: StoredTicket) => Object.assign(ticket, { updateDate: new Date().toISOString() });

/** Adds an action of the viewer to the history of a ticket. */
function addTicketActivity(
  call: Call,
  ticket: StoredTicket,
  content: Partial<StoredTicketActivity> & Pick<StoredTicketActivity, 'type'>,
) {
  const activity = {
    ...content,
    id: createId(),
    ticketRef: ticket.id,
    userRef: call.viewer.userRef,
    createDate: updateTicketDate(ticket).updateDate,
  };
  call.data.ticketActivities.push(activity);
  return serializeActivity(call, ticket, activity);
}

/**
 * Notifies the requester, the support managers and the assignee. If the location has no support managers, notifies all
 * administrators.
 */
function notifyInvolvedUsers(call: Call, ticket: StoredTicket, title: string) {
  const administrators = listAdministrators(call.data, ticket.organizationRef);
  const hasManagers = administrators.some(({ isSupportManager }) => isSupportManager);
  const staff = administrators.filter(
    ({ isSupportManager, userRef }) => !hasManagers || isSupportManager || userRef === ticket.userRefAssignee,
  );
  notifyUsers(call, ticket, title, [ticket.userRefRequester, ...staff.map(({ userRef }) => userRef)]);
}

/** Skips the viewer, and users who no longer have access to the location's support. */
function notifyUsers({ data, viewer }: Call, ticket: StoredTicket, title: string, userRefs: string[]) {
  const { id: ticketRef, number, organizationRef } = ticket;
  for (const userRef of new Set(userRefs)) {
    const reader = data.accounts.find((account) => account.userRef === userRef);
    if (reader === viewer || !hasSupportAccess({ data, viewer: reader }, organizationRef)) continue;
    data.badges.push({ type: BADGE_TYPE_TICKET, organizationRef, ticketRef, userRef });
    const payload = { type: 'TICKET_PUSH', organizationId: organizationRef, ticketId: ticketRef } as const;
    sendPush(data, userRef, { title, body: `#${number}`, payload });
  }
}

function parseRequiredText(sent: unknown): string {
  const text = parseString(sent);
  if (isStringTrimmedEmpty(text)) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'There is nothing to read.');
  return text;
}

function parseOneOf<Value extends string>(values: readonly Value[], sent: unknown): Value {
  const value = values.find((each) => each === sent);
  if (!value) throw new RequestError(EXCEPTION_INVALID_PARAMS, `It is one of ${values.join(', ')}.`);
  return value;
}
