/** @jest-environment node */
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import { createCreditsPayment, free } from '../../data/payments';
import { startTestServer, type TestClient } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;
beforeAll(async () => {
  server = await startTestServer();
  anna = await server.signIn('anna@example.com');
  const grace = server.data.memberships.find(({ userRef }) => userRef === 'user-grace');
  await anna('POST', `/memberships/v1.2/${grace?.id}/delete`);
});

const fromNow = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

/** Tickets and hosts of the event, by user. Anna changes the event, and has a ticket herself. */
const people: Record<string, Partial<EventUser>> = {
  anna: createCreditsPayment(4),
  ben: createCreditsPayment(4),
  felix: free,
  hugo: { ...free, role: 'host' },
  ines: { ...createCreditsPayment(4), role: 'host' },
  // Former member of the location.
  grace: createCreditsPayment(4),
};

function addEvent(startHours: number, details: Partial<Event> = {}): Event {
  const event: Event = {
    id: 'party',
    organizationRef: 'harbor-pier',
    title: 'Party',
    location: 'Kitchen',
    startDate: fromNow(startHours),
    endDate: fromNow(startHours + 3),
    visibilityType: 'members',
    applicationType: 'purchase',
    ...details,
  };
  server.data.events = [event];
  server.data.eventUsers = Object.entries(people).map(([name, ticket]) => ({
    id: `ticket-${name}`,
    eventRef: event.id,
    organizationRef: event.organizationRef,
    userRef: `user-${name}`,
    role: 'attendee',
    refundThreshold: 'noRefund',
    checkInDate: fromNow(0),
    ...ticket,
  }));
  server.data.mails = [];
  return event;
}

const listNews = () =>
  Object.fromEntries(
    server.data.mails.map(({ link, text, to }) => {
      const [name = ''] = to.split('@');
      expect(link).toContain(`/suite/organizations/harbor-pier/events/ticket/ticket-${name}`);
      return [name, text.replace(/from .+? to .+? [AP]M/, 'then')];
    }),
  );

const change = (changes: () => Partial<Event>) => (event: Event) =>
  anna('PUT', '/events/v1.0/party', { event: { ...event, ...changes() } });
const callOff = () => anna('PUT', '/events/v1.0/party/cancel');
const remove = () => anna('DELETE', '/events/v1.0/party');

const time = 'It now takes place then.';
const place = 'The new location is “Roof terrace”.';
const canceled = 'This event was canceled.';
const returnable = 'If you cancel your ticket before the event starts, you may be eligible for a refund.';
const refundable = 'You may be eligible for a refund once you cancel your ticket.';
const calledOff = { cancelDate: fromNow(-1) };

test.each<[string, Partial<Event>, number, (event: Event) => unknown, string, string]>([
  ['gets a new title', {}, 30, change(() => ({ title: 'Gala' })), '', ''],
  ['moves to another place', {}, 30, change(() => ({ location: 'Roof terrace' })), place, ''],
  ['no longer has a place', {}, 30, change(() => ({ location: '' })), 'The previous location no longer applies.', ''],
  ['ends later', {}, 30, change(() => ({ endDate: fromNow(40) })), time, ''],
  ['starts later', {}, 30, change(() => ({ startDate: fromNow(31) })), time, returnable],
  [
    'moves to another place and time',
    {},
    30,
    change(() => ({ startDate: fromNow(5), location: 'Roof terrace' })),
    `${time} ${place}`,
    returnable,
  ],
  ['is rescheduled to start right now', {}, 1, change(() => ({ startDate: fromNow(0) })), time, ''],
  ['moves to another place while it is running', {}, -1, change(() => ({ location: 'Roof terrace' })), place, ''],
  ['is postponed after it has started', {}, -1, change(() => ({ startDate: fromNow(1) })), time, returnable],
  ['gets another place after it has ended', {}, -9, change(() => ({ location: 'Roof terrace' })), '', ''],
  ['is cancelled', {}, 30, callOff, canceled, refundable],
  ['is deleted', {}, 30, remove, canceled, ''],
  ['is rescheduled after it was cancelled', calledOff, 30, change(() => ({ startDate: fromNow(31) })), '', ''],
  ['is deleted after it was cancelled', calledOff, 30, remove, '', ''],
])(
  'notifies attendees and hosts of relevant changes when an event %s',
  async (_, details, startHours, act, news, ofRefund) => {
    const event = addEvent(startHours, details);
    await act(event);
    const toBuyers = [news, ofRefund].filter(Boolean).join(' ');
    expect(listNews()).toEqual(news ? { ben: toBuyers, grace: toBuyers, ines: toBuyers, felix: news, hugo: news } : {});

    // Check-ins are reset and tickets become refundable only if their holders were notified of that.
    const isMoved = ofRefund === returnable;
    const ticket = server.data.eventUsers.find(({ userRef }) => userRef === 'user-ben');
    expect([ticket?.refundThreshold, ticket?.checkInDate]).toEqual(
      isMoved ? ['zeroMinutes', undefined] : ['noRefund', expect.any(String)],
    );
  },
);

test('lists the record of a host only if the host has bought a ticket', async () => {
  addEvent(30);
  const list = async (name: string) => {
    const client = await server.signIn(`${name}@example.com`);
    const { eventUsers } = (await client('GET', `/event_users/v1.0?userRef=user-${name}`)).body;
    return eventUsers.map(({ id }: EventUser) => id);
  };
  expect(await list('ines')).toEqual(['ticket-ines']);
  expect(await list('hugo')).toEqual([]);
});

test('returns the event with the ticket of a former member', async () => {
  addEvent(30);
  const grace = await server.signIn('grace@example.com');
  expect((await grace('GET', '/event_users/v1.0/ticket-grace')).body.eventUser.event.title).toBe('Party');
});

test('notifies users when their ticket or host role is removed', async () => {
  addEvent(30);
  for (const name of Object.keys(people)) await anna('DELETE', `/event_users/v1.0/ticket-${name}`);
  const gone = 'Your ticket was canceled.';
  const resigned = 'You no longer host this event.';
  expect(listNews()).toEqual({ ben: gone, felix: gone, grace: gone, hugo: resigned, ines: `${gone} ${resigned}` });
});
