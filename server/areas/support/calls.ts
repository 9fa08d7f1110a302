import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { BADGE_TYPE_TICKET } from '@/data/records/badge';
import { TICKET_STATUS_ARRAY, TICKET_STATUS_NEW, TICKET_TYPE_ARRAY } from '@/data/records/ticket';
import {
  TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED,
  TICKET_ACTIVITY_TYPE_COMMENT,
  TICKET_ACTIVITY_TYPE_STATUS_UPDATED,
  TICKET_ACTIVITY_TYPE_TICKET_CREATED,
} from '@/data/records/ticketActivity';
import {
  type Asking,
  allowAdministrator,
  allowIf,
  findBuyer,
  findOrganization,
  isAdministrator,
  listAdministrators,
} from '../../access';
import type { Area, Call } from '../../api';
import { readMedia } from '../../files';
import { sendPush } from '../../pushes';
import { findRecord, readId, readObject, readText, removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import { checkSeen } from '../../seen';
import { offerUpload } from '../../uploads';
import { hasSupport, isListed, mayRead } from './access';
import type { StoredTicket, StoredTicketActivity } from './data';
import { presentActivity, presentTicket } from './present';

/** What people report to the staff of a location, and what comes of it. */
export const calls: Area = ({ open, get, post, put, delete: remove }) => {
  open.get('/support/v1.0/tickets', (call) => {
    const { id } = findOrganization(call, call.query.organizationRef);
    return {
      tickets: call.data.tickets
        .filter((ticket) => ticket.organizationRef === id && isListed(call, ticket))
        .map((ticket) => presentTicket(call, ticket)),
    };
  });

  get('/support/v1.0/tickets/:ticketId', (call) =>
    presentHistory(call, findReadableTicket(call, call.parameters.ticketId)),
  );

  post('/support/v1.0/tickets', (call) => {
    const { data } = call;
    const sent = readObject(call.body.ticket);
    const { id: organizationRef } = findOrganization(call, sent.organizationRef);
    allowIf(hasSupport(call, organizationRef));
    const createDate = new Date().toISOString();
    const ticket: StoredTicket = {
      id: createId(),
      number:
        Math.max(0, ...data.tickets.map((each) => (each.organizationRef === organizationRef ? each.number : 0))) + 1,
      organizationRef,
      description: readFilledText(sent.description),
      status: TICKET_STATUS_NEW,
      type: readOneOf(TICKET_TYPE_ARRAY, sent.type),
      userRefRequester: findBuyer(call, organizationRef, sent.userRefRequester),
      userRefAssignee: null,
      createDate,
      updateDate: createDate,
    };
    data.tickets.push(ticket);
    record(call, ticket, { type: TICKET_ACTIVITY_TYPE_TICKET_CREATED });
    tellOthers(call, ticket, 'New ticket');
    return presentHistory(call, ticket);
  });

  put('/support/v1.0/tickets/:ticketId/type', (call) => {
    const ticket = findManagedTicket(call);
    ticket.type = readOneOf(TICKET_TYPE_ARRAY, call.body.type);
    return { ticket: presentTicket(call, touch(ticket)) };
  });

  put('/support/v1.0/tickets/:ticketId/status', (call) => {
    const ticket = findManagedTicket(call);
    const status = readOneOf(TICKET_STATUS_ARRAY, call.body.status);
    if (status === ticket.status) return { ticket: presentTicket(call, ticket) };
    ticket.status = status;
    const activity = record(call, ticket, { type: TICKET_ACTIVITY_TYPE_STATUS_UPDATED, ticketStatusAfter: status });
    tellPeople(call, ticket, 'The status of your ticket changed', [ticket.userRefRequester]);
    return { ticket: presentTicket(call, ticket), activity };
  });

  put('/support/v1.0/tickets/:ticketId/assignee', (call) => {
    const ticket = findManagedTicket(call);
    const before = ticket.userRefAssignee ?? null;
    const after = readText(call.body.userRefAssignee) || null;
    if (after === before) return { ticket: presentTicket(call, ticket) };
    if (after && !listAdministrators(call.data, ticket.organizationRef).some(({ userRef }) => userRef === after))
      throw new Refusal(EXCEPTION_INVALID_PARAMS, 'Only administrators of the location take tickets on.');
    ticket.userRefAssignee = after;
    const activity = record(call, ticket, {
      type: TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED,
      userRefAssigneeBefore: before,
      userRefAssigneeAfter: after,
    });
    if (before) tellPeople(call, ticket, 'A ticket is no longer assigned to you', [before]);
    if (after) tellPeople(call, ticket, 'A ticket was assigned to you', [after]);
    return { ticket: presentTicket(call, ticket), activity };
  });

  post('/support/v1.0/tickets/comment', (call) => {
    const sent = readObject(call.body.activity);
    const ticket = findReadableTicket(call, sent.ticketRef);
    allowIf(hasSupport(call, ticket.organizationRef));
    const [media] = readMedia(call.data, [{ key: sent.mediaKey }]);
    const content = media ? { media } : { text: readFilledText(sent.text) };
    const activity = record(call, ticket, { type: TICKET_ACTIVITY_TYPE_COMMENT, ...content });
    tellOthers(call, ticket, 'New comment');
    return { activity };
  });

  remove('/support/v1.0/tickets/comment/:activityId', (call) => {
    const { data, viewer, parameters } = call;
    const comments = data.ticketActivities.filter(({ type }) => type === TICKET_ACTIVITY_TYPE_COMMENT);
    const comment = findRecord(comments, parameters.activityId, EXCEPTION_INVALID_PARAMS);
    const { organizationRef } = findTicket(call, comment.ticketRef);
    allowIf(comment.userRef === viewer.userRef || isAdministrator(call, organizationRef));
    removeWhere(data.ticketActivities, (each) => each === comment);
  });

  post('/support/v1.0/tickets/media/upload_url', offerUpload('media'));

  put('/support/v1.0/managers', (call) => {
    const { data, query, body } = call;
    allowAdministrator(call, query.organizationRef);
    const chosen = Array.isArray(body.memberships) ? body.memberships.map((each) => readId(readObject(each).id)) : [];
    for (const membership of data.memberships)
      if (membership.organizationRef === query.organizationRef)
        membership.isSupportManager = chosen.includes(String(membership.id));
  });
};

const findTicket = ({ data }: Asking, id: unknown) => findRecord(data.tickets, id, EXCEPTION_INVALID_PARAMS);

function findReadableTicket(asking: Asking, id: unknown) {
  const ticket = findTicket(asking, id);
  allowIf(mayRead(asking, ticket));
  return ticket;
}

function findManagedTicket(call: Call<{ ticketId: string }>) {
  const ticket = findTicket(call, call.parameters.ticketId);
  allowAdministrator(call, ticket.organizationRef);
  checkSeen(call.body.seen, ticket);
  return ticket;
}

const presentHistory = (call: Call, ticket: StoredTicket) => ({
  ticket: presentTicket(call, ticket),
  activities: call.data.ticketActivities
    .filter(({ ticketRef }) => ticketRef === ticket.id)
    .map((activity) => presentActivity(call, ticket, activity)),
});

const touch = (ticket: StoredTicket) => Object.assign(ticket, { updateDate: new Date().toISOString() });

/** Adds to the history of a ticket what the viewer has done. */
function record(
  call: Call,
  ticket: StoredTicket,
  content: Partial<StoredTicketActivity> & Pick<StoredTicketActivity, 'type'>,
) {
  const activity = {
    ...content,
    id: createId(),
    ticketRef: ticket.id,
    userRef: call.viewer.userRef,
    createDate: touch(ticket).updateDate,
  };
  call.data.ticketActivities.push(activity);
  return presentActivity(call, ticket, activity);
}

/**
 * Tells whoever the ticket concerns: the requester, and of the administrators the managers and who has taken it on. Where
 * no managers are chosen, all administrators look after tickets.
 */
function tellOthers(call: Call, ticket: StoredTicket, title: string) {
  const administrators = listAdministrators(call.data, ticket.organizationRef);
  const hasManagers = administrators.some(({ isSupportManager }) => isSupportManager);
  const staff = administrators.filter(
    ({ isSupportManager, userRef }) => !hasManagers || isSupportManager || userRef === ticket.userRefAssignee,
  );
  tellPeople(call, ticket, title, [ticket.userRefRequester, ...staff.map(({ userRef }) => userRef)]);
}

/** Whoever does it knows already, and nobody hears of a ticket that the app wouldn't open for them. */
function tellPeople({ data, viewer }: Call, ticket: StoredTicket, title: string, userRefs: string[]) {
  const { id: ticketRef, number, organizationRef } = ticket;
  for (const userRef of new Set(userRefs)) {
    const reader = data.accounts.find((account) => account.userRef === userRef);
    if (reader === viewer || !hasSupport({ data, viewer: reader }, organizationRef)) continue;
    data.badges.push({ type: BADGE_TYPE_TICKET, organizationRef, ticketRef, userRef });
    const payload = { type: 'TICKET_PUSH', organizationId: organizationRef, ticketId: ticketRef } as const;
    sendPush(data, userRef, { title, body: `#${number}`, payload });
  }
}

function readFilledText(sent: unknown): string {
  const text = readText(sent);
  if (isStringTrimmedEmpty(text)) throw new Refusal(EXCEPTION_INVALID_PARAMS, 'There is nothing to read.');
  return text;
}

function readOneOf<Value extends string>(values: readonly Value[], sent: unknown): Value {
  const value = values.find((each) => each === sent);
  if (!value) throw new Refusal(EXCEPTION_INVALID_PARAMS, `It is one of ${values.join(', ')}.`);
  return value;
}
