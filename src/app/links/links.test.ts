import type { PushType } from '@/data/records/pushPayload';
import type { NotificationResponse } from '@/platform/pushMessages/types';
import { type DeepLinkSources, getInitialHref, subscribeToHrefs } from './incomingLinks';
import { getPathFromState, getStateFromPath } from './linking';
import { getPushNotificationUrl } from './notificationLinks';

jest.mock('@/platform/buildSettings', () => ({
  buildSettings: { associatedDomains: ['work.example'], urlScheme: 'workspace' },
}));

const location = '/suite/organizations/5';
const fields = {
  organizationId: '5',
  activityId: 'post',
  billId: 'bill',
  deskBookingId: 'desk-booking',
  eventId: 'event',
  membershipRequestId: 'request',
  roomBookingId: 'room-booking',
  route: 'https://any.example/suite/account/orders?x=1',
  ticketId: 'ticket',
  transactionId: 'transaction',
  userId: 'a/b',
  visitId: 'visit',
  visitRequestId: 'visit-request',
};

test.each([
  ['STREAM_POST_COMMENT_PUSH STREAM_POST_PUSH', `${location}/feed/activities/post`],
  ['BILL_AUTO_CHARGE_FAILED_PUSH BILL_AUTO_CHARGE_REMINDER_PUSH', `${location}/membership/bills/bill`],
  ['BILL_AUTO_CHARGE_SUCCEEDED_PUSH INVOICE_FINALIZE_PUSH', `${location}/membership/bills/bill`],
  ['INVOICE_PAYMENT_REMINDER_PUSH INVOICE_VOIDED_PUSH', `${location}/membership/bills/bill`],
  ['BOOKING_END_PUSH BOOKING_START_PUSH ROOM_BOOKING_PUSH', `${location}/rooms/booking/room-booking`],
  ['CHAT_MESSAGE_PUSH', '/suite/chats/a%2Fb'],
  ['COMPANY_PLAN_ASSIGNED_PUSH COMPANY_PLAN_EXPIRATION_REMINDER_PUSH', `${location}/membership/company/plan`],
  ['COMPANY_SUBSCRIPTION_EXPIRED_PUSH COMPANY_SUBSCRIPTION_RENEWED_PUSH', `${location}/membership/company/plan`],
  ['MEMBERSHIP_PLAN_ASSIGNED_PUSH MEMBERSHIP_PLAN_EXPIRATION_REMINDER_PUSH', `${location}/membership/member/plan`],
  ['MEMBERSHIP_SUBSCRIPTION_EXPIRED_PUSH MEMBERSHIP_SUBSCRIPTION_RENEWED_PUSH', `${location}/membership/member/plan`],
  ['CREDITS_COMPANY_PUSH', `${location}/membership/company/credits?transactionId=transaction`],
  ['CREDITS_MEMBERSHIP_PUSH', `${location}/membership/member/credits?transactionId=transaction`],
  ['DEEP_LINK_PUSH', '/suite/account/orders?x=1'],
  ['DESK_BOOKING_PUSH', `${location}/desks/booking/desk-booking`],
  ['EVENT_PUSH', `${location}/events/event`],
  ['MEMBERSHIP_REQUEST_PUSH', `${location}/community/requests/request`],
  ['NOTIFICATION_PUSH', '/suite/notifications'],
  ['TICKET_PUSH', `${location}/support/ticket`],
  ['VISIT_CHECK_IN_PUSH', `${location}/visitors/visit`],
  ['VISIT_REQUEST_PUSH', `${location}/visitors/requests/visit-request`],
  ['PRODUCT_UPDATE_PUSH A_LATER_PUSH', undefined],
])('a push of type %s opens the page %s', (types, link) => {
  for (const type of types.split(' ') as PushType[]) expect(getPushNotificationUrl({ ...fields, type })).toBe(link);
});

test.each([
  'suite/account/orders?x=1',
  '/suite/account/orders?x=1',
  'workspace://suite/account/orders?x=1',
  'com.example.work-space2:///suite/account/orders?x=1',
])('opens the linked page when a push notification contains the URL %s', (route) => {
  expect(getPushNotificationUrl({ ...fields, type: 'DEEP_LINK_PUSH', route })).toBe('/suite/account/orders?x=1');
});

test('ignores a push without the required fields', () => {
  expect(getPushNotificationUrl({ type: 'EVENT_PUSH', organizationId: '5' })).toBeUndefined();
  expect(getPushNotificationUrl({ type: 'DEEP_LINK_PUSH' })).toBeUndefined();
});

const push = (payload: object | string) => ({
  data: { action: typeof payload === 'string' ? payload : JSON.stringify(payload) },
});
const eventPush = push({ ...fields, type: 'EVENT_PUSH' });
const eventHref = `${location}/events/event`;

function makeSources() {
  const listeners: Partial<Record<'push' | 'response' | 'link', (value: never) => void>> = {};
  const listen = (name: keyof typeof listeners) => (listener: (value: never) => void) => {
    listeners[name] = listener;
    return () => delete listeners[name];
  };
  const sources = {
    getInitialNotification: async () => null,
    getInitialLocalNotification: () => undefined,
    getInitialLink: async () => null,
    subscribeToPushTaps: listen('push'),
    subscribeToLocalNotificationTaps: listen('response'),
    subscribeToLinks: listen('link'),
  } as DeepLinkSources;
  const send = (name: keyof typeof listeners, value: unknown) => listeners[name]?.(value as never);
  return { sources, send, listeners };
}

test('opens the page of the push that launched the app, or else of the initial link', async () => {
  const { sources } = makeSources();
  const getInitialLink = async () => 'workspace://suite/chats/u1';
  expect(await getInitialHref(sources)).toBeUndefined();
  expect(await getInitialHref({ ...sources, getInitialLink })).toBe('/suite/chats/u1');
  expect(await getInitialHref({ ...sources, getInitialLink, getInitialNotification: async () => eventPush })).toBe(
    eventHref,
  );
  const repeated = { isDefaultAction: true, content: eventPush, trigger: { seconds: 1, repeats: false } };
  const later = { ...repeated, trigger: { seconds: 60, repeats: false } };
  expect(await getInitialHref({ ...sources, getInitialLink, getInitialLocalNotification: () => repeated })).toBe(
    eventHref,
  );
  expect(await getInitialHref({ ...sources, getInitialLink, getInitialLocalNotification: () => later })).toBe(
    '/suite/chats/u1',
  );
  const broken = { ...sources, getInitialLink, getInitialNotification: async () => push('{') };
  expect(await getInitialHref(broken)).toBeUndefined();
});

test('opens pages for tapped pushes, local notifications and deep links while the app runs', () => {
  const { sources, send, listeners } = makeSources();
  const opened: string[] = [];
  const end = subscribeToHrefs(sources, (href) => opened.push(href));
  const response: NotificationResponse = { isDefaultAction: true, content: eventPush };

  send('push', eventPush);
  send('response', response);
  send('response', { ...response, trigger: { seconds: 1, repeats: false } });
  send('link', 'https://work.example/suite/chats/u1?x=1');
  expect(opened).toEqual([eventHref, eventHref, eventHref, '/suite/chats/u1?x=1']);

  send('push', push('not JSON'));
  send('response', { ...response, isDefaultAction: false });
  send('response', { ...response, trigger: { seconds: 60, repeats: false } });
  send('response', { ...response, trigger: { seconds: 1, repeats: true } });
  send('link', 'https://work.example.evil.example/suite/chats/u1');
  expect(opened).toHaveLength(4);

  end();
  expect(listeners).toEqual({});
});

test('puts a deep-linked page above the first page of its tab and keeps its URL', () => {
  const path = '/suite/organizations/5/feed/hashtag/%D0%BA%D0%BE%D1%84%D0%B5?tab=new';
  const state = getStateFromPath(path);
  expect(state?.routes[0]?.state?.routes[0]).toEqual({
    name: 'TabLocations',
    state: {
      routes: [
        { name: '/suite/organizations' },
        {
          name: '/suite/organizations/:organizationId/feed/hashtag/:hashtag',
          path,
          params: { organizationId: '5', hashtag: 'кофе', tab: 'new' },
        },
      ],
    },
  });
  expect(state && getPathFromState(state)).toBe(path);
  // On phones, the initial link has no leading slash.
  expect(getStateFromPath(path.slice(1))).toEqual(state);
  expect(getStateFromPath('/suite/login')).toBeUndefined();
});

test('uses the URL of the page below a modal screen', () => {
  const state = getStateFromPath('/suite/account/orders');
  const modal = { name: 'ModalPaymentMethodEdit', params: { onDone: () => undefined } };
  expect(getPathFromState({ routes: [...(state?.routes ?? []), modal] })).toBe('/suite/account/orders');
});
