import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS } from './actions/activities';
import { FETCH_BADGES_TICKETS_GET_SUCCESS } from './actions/badges';
import {
  BILL_REMOVE,
  FETCH_BILL_ITEM_CREATE_SUCCESS,
  FETCH_BILL_ITEM_DELETE_SUCCESS,
  FETCH_BILL_ITEM_UPDATE_SUCCESS,
  FETCH_BILL_PAY_SUCCESS,
  FETCH_BILLS_GET_SUCCESS,
} from './actions/bills';
import { benefitActions, productActions } from './actions/catalogs';
import {
  FETCH_COMPANIES_GET_SUCCESS,
  FETCH_COMPANY_DELETE_SUCCESS,
  FETCH_COMPANY_UPDATE_SUCCESS,
} from './actions/companies';
import { FETCH_DESK_BOOKINGS_GET_SUCCESS } from './actions/deskBookings';
import { FETCH_EVENT_GET_SUCCESS, FETCH_EVENT_USER_DELETE_SUCCESS } from './actions/events';
import { FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS } from './actions/membershipRequests';
import {
  FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS,
  FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS,
  FETCH_MEMBERSHIPS_GET_SUCCESS,
  FETCH_MEMBERSHIPS_MY_GET_SUCCESS,
} from './actions/memberships';
import { FETCH_ROOM_BOOKING_CREATE_SUCCESS, FETCH_ROOM_BOOKINGS_GET_SUCCESS } from './actions/roomBookings';
import { FETCH_ROOM_DELETE_SUCCESS } from './actions/rooms';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from './actions/session';
import { FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS, FETCH_TICKETS_GET_SUCCESS } from './actions/support';
import { FETCH_VISITORS_VISITS_GET_SUCCESS } from './actions/visitors';
import type { StoreAction } from './defineAction';
import { STORE_PURGE, STORE_RESTORE } from './defineSlice';
import { type RootState, rootReducer, slices } from './rootReducer';

/** Partial records, with only the fields that the reducers read. */
type Lists = { [Name in keyof RootState]?: { [Field in keyof RootState[Name]]?: object } };

const restore = (payload: Lists) => rootReducer(undefined, STORE_RESTORE({ payload }));

/** Creates an action with partial records. */
const answer = (action: (fields: never) => StoreAction, meta: object | undefined, payload?: object) =>
  action({ meta, payload } as never);

const here = { organizationRef: 'here' };
const there = { organizationRef: 'there' };

test.each<[string, Lists, StoreAction, Lists]>([
  [
    'a list of members replaces the members of the location, but keeps nonmembers',
    {
      membershipsReducers: {
        memberships: [
          { id: 1, type: 'member', ...here },
          { id: 2, type: 'nonmember', ...here },
          { id: 3, type: 'member', ...there },
        ],
      },
    },
    answer(FETCH_MEMBERSHIPS_GET_SUCCESS, { organizationId: 'here' }, { memberships: [] }),
    { membershipsReducers: { memberships: [{ id: 2 }, { id: 3 }] } },
  ],
  [
    'members who are missing from the list of a company have left the company',
    {
      membershipsReducers: {
        memberships: [
          { id: 1, companyRef: 'c1', company: { id: 'c1' } },
          { id: 2, companyRef: 'c1', company: { id: 'c1' } },
          { id: 3, companyRef: 'c2', company: { id: 'c2' } },
        ],
      },
    },
    answer(
      FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS,
      { companyId: 'c1' },
      { memberships: [{ id: 2, companyRef: 'c1', company: { id: 'c1' } }] },
    ),
    {
      membershipsReducers: {
        memberships: [
          { id: 1, companyRef: null, company: undefined },
          { id: 2, companyRef: 'c1' },
          { id: 3, companyRef: 'c2' },
        ],
      },
    },
  ],
  [
    "the user's memberships and requests replace the stored ones of the user",
    {
      membershipsReducers: {
        memberships: [
          { id: 1, userRef: 'me' },
          { id: 2, userRef: 'you' },
        ],
      },
      membershipRequestsReducers: { membershipRequests: [{ id: 'r1', userRef: 'me' }] },
    },
    answer(
      FETCH_MEMBERSHIPS_MY_GET_SUCCESS,
      { userRef: 'me' },
      { memberships: [{ id: 3, userRef: 'me' }], membershipRequests: [] },
    ),
    {
      membershipsReducers: { memberships: [{ id: 2 }, { id: 3 }] },
      membershipRequestsReducers: { membershipRequests: [] },
    },
  ],
  [
    'cancelling a subscription removes its period, also if the id is a string',
    { membershipsReducers: { memberships: [{ id: 42, planPeriod: 'MONTH', planTitle: 'Flex' }] } },
    answer(FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS, { membershipId: '42' }),
    { membershipsReducers: { memberships: [{ id: 42, planPeriod: null, planTitle: 'Flex' }] } },
  ],
  [
    'a list of support managers revokes the permission of all others at the location',
    {
      membershipsReducers: {
        memberships: [
          { id: 1, isSupportManager: true, ...here },
          { id: 2, ...here },
          { id: 3, isSupportManager: true, ...there },
        ],
      },
    },
    answer(
      FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS,
      { organizationId: 'here' },
      { membershipsWithSupportManagerPermission: [{ id: 2 }] },
    ),
    {
      membershipsReducers: {
        memberships: [{ isSupportManager: false }, { isSupportManager: true }, { isSupportManager: true }],
      },
    },
  ],
  [
    'approving a membership request removes it and its badges, and adds the membership',
    {
      badgesReducers: {
        badges: [
          { type: 'membershipRequest', membershipRequestRef: 'r1' },
          { type: 'membershipRequest', membershipRequestRef: 'r2' },
        ],
      },
      membershipRequestsReducers: { membershipRequests: [{ id: 'r1' }] },
    },
    answer(FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS, { membershipRequestId: 'r1' }, { membership: { id: 1 } }),
    {
      badgesReducers: { badges: [{ membershipRequestRef: 'r2' }] },
      membershipRequestsReducers: { membershipRequests: [] },
      membershipsReducers: { memberships: [{ id: 1 }] },
    },
  ],
  [
    'a list of badges replaces those of the same type and location',
    {
      badgesReducers: {
        badges: [
          { type: 'ticket', ticketRef: 't1', ...here },
          { type: 'ticket', ticketRef: 't2', ...there },
          { type: 'event', ...here },
        ],
      },
    },
    answer(
      FETCH_BADGES_TICKETS_GET_SUCCESS,
      { organizationId: 'here' },
      { badges: [{ type: 'ticket', ticketRef: 't3', ...here }] },
    ),
    { badgesReducers: { badges: [{ ticketRef: 't2' }, { type: 'event' }, { ticketRef: 't3' }] } },
  ],
  [
    'a list of companies replaces the companies of the location, but keeps deleted ones',
    {
      companiesReducers: {
        companies: [
          { id: 'c1', ...here },
          { id: 'c2', deleteDate: '2026-01-01', ...here },
          { id: 'c3', ...there },
        ],
      },
    },
    answer(FETCH_COMPANIES_GET_SUCCESS, here, { companies: [] }),
    { companiesReducers: { companies: [{ id: 'c2' }, { id: 'c3' }] } },
  ],
  [
    'renaming a company also renames it in the records of its members',
    {
      membershipsReducers: {
        memberships: [
          { id: 1, companyRef: 'c1', company: { id: 'c1', title: 'Old' } },
          { id: 2, companyRef: 'c2', company: { id: 'c2', title: 'Other' } },
        ],
      },
    },
    answer(FETCH_COMPANY_UPDATE_SUCCESS, { companyId: 'c1' }, { company: { id: 'c1', title: 'New' } }),
    { membershipsReducers: { memberships: [{ company: { title: 'New' } }, { company: { title: 'Other' } }] } },
  ],
  [
    'deleting a company keeps its record, and removes the company from its members',
    {
      companiesReducers: { companies: [{ id: 'c1' }] },
      membershipsReducers: {
        memberships: [
          { id: 1, companyRef: 'c1', company: { id: 'c1' } },
          { id: 2, companyRef: 'c2', company: { id: 'c2' } },
        ],
      },
    },
    answer(
      FETCH_COMPANY_DELETE_SUCCESS,
      { companyId: 'c1', deleteMemberships: false },
      { company: { id: 'c1', deleteDate: '2026-01-01' } },
    ),
    {
      companiesReducers: { companies: [{ deleteDate: '2026-01-01' }] },
      membershipsReducers: { memberships: [{ companyRef: null, company: undefined }, { company: { id: 'c2' } }] },
    },
  ],
  [
    'a list of desk bookings replaces those of the same day and location',
    {
      deskBookingsReducers: {
        deskBookings: [
          { id: 'gone', startDate: '2026-03-02T08:00Z', endDate: '2026-03-02T17:00Z', ...here },
          { id: 'dayBefore', startDate: '2026-03-01T00:00Z', endDate: '2026-03-02T00:00Z', ...here },
          { id: 'there', startDate: '2026-03-02T08:00Z', endDate: '2026-03-02T17:00Z', ...there },
        ],
      },
    },
    answer(
      FETCH_DESK_BOOKINGS_GET_SUCCESS,
      { startDate: '2026-03-02T00:00Z', endDate: '2026-03-03T00:00Z', ...here },
      { deskBookings: [] },
    ),
    { deskBookingsReducers: { deskBookings: [{ id: 'dayBefore' }, { id: 'there' }] } },
  ],
  [
    'deleting a room removes its bookings',
    {
      roomsReducers: { rooms: [{ id: 'r1' }, { id: 'r2' }] },
      roomBookingsReducers: {
        roomBookings: [
          { id: 'b1', roomRef: 'r1' },
          { id: 'b2', roomRef: 'r2' },
        ],
      },
    },
    answer(FETCH_ROOM_DELETE_SUCCESS, { roomId: 'r1' }),
    { roomsReducers: { rooms: [{ id: 'r2' }] }, roomBookingsReducers: { roomBookings: [{ id: 'b2' }] } },
  ],
  [
    'a response with an event, but without its users, keeps the stored users',
    { eventUsersReducers: { eventUsers: [{ id: 'u1', eventRef: 'e1' }] } },
    answer(FETCH_EVENT_GET_SUCCESS, undefined, { event: { id: 'e1' } }),
    { eventUsersReducers: { eventUsers: [{ id: 'u1' }] } },
  ],
  [
    'cancelling a ticket also removes it from the home page',
    {
      eventUsersReducers: { eventUsers: [{ id: 'u1' }] },
      widgetsReducers: {
        items: [
          { type: 'WIDGET_ITEM_TYPE_EVENT_USER', eventTicket: { id: 'u1' } },
          { type: 'WIDGET_ITEM_TYPE_CNAME_NOT_VALID' },
        ],
      },
    },
    answer(FETCH_EVENT_USER_DELETE_SUCCESS, { eventUserId: 'u1' }),
    {
      eventUsersReducers: { eventUsers: [] },
      widgetsReducers: { items: [{ type: 'WIDGET_ITEM_TYPE_CNAME_NOT_VALID' }] },
    },
  ],
  [
    'an invoice stays on the home page while its payment can still fail',
    { widgetsReducers: { items: [{ type: 'WIDGET_ITEM_TYPE_INVOICE', invoice: { id: 'b1' } }] } },
    answer(FETCH_BILL_PAY_SUCCESS, undefined, { bill: { id: 'b1', transaction: { money: { status: 'PENDING' } } } }),
    { widgetsReducers: { items: [{ type: 'WIDGET_ITEM_TYPE_INVOICE', invoice: { id: 'b1' } }] } },
  ],
  [
    'the first booking appears on the home page',
    { widgetsReducers: { items: [] } },
    answer(FETCH_ROOM_BOOKING_CREATE_SUCCESS, undefined, {
      roomBooking: { id: 'r1', userOwner: { id: 'member' }, userCreator: { id: 'member' } },
    }),
    { widgetsReducers: { items: [{ type: 'WIDGET_ITEM_TYPE_ROOM_BOOKING', roomBooking: { id: 'r1' } }] } },
  ],
  ...[{ userOwner: { id: 'member' }, userCreator: { id: 'administrator' } }, {}].map(
    (users): [string, Lists, StoreAction, Lists] => [
      `a booking that may be for another member doesn't appear on the home page: ${JSON.stringify(users)}`,
      { widgetsReducers: { items: [] } },
      answer(FETCH_ROOM_BOOKING_CREATE_SUCCESS, undefined, { roomBooking: { id: 'r1', ...users } }),
      { widgetsReducers: { items: [] } },
    ],
  ),
  [
    'the number of likes never becomes negative',
    { activitiesReducers: { activities: [{ id: 'a1', ownReactions: { like: [{ id: 'l1' }], comment: [] } }] } },
    answer(FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS, { activityId: 'a1', reactionId: 'l1', reactionKind: 'like' }),
    { activitiesReducers: { activities: [{ reactionCounts: { like: 0 }, ownReactions: { like: [], comment: [] } }] } },
  ],
  [
    'removing a like twice counts once',
    { activitiesReducers: { activities: [{ id: 'a1', reactionCounts: { like: 2 }, ownReactions: { like: [] } }] } },
    answer(FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS, { activityId: 'a1', reactionId: 'l1', reactionKind: 'like' }),
    { activitiesReducers: { activities: [{ reactionCounts: { like: 2 } }] } },
  ],
  [
    'removing a support ticket removes its history',
    {
      supportReducers: {
        tickets: [
          { id: 't1', ...here },
          { id: 't2', ...there },
        ],
        activities: [
          { id: 'a1', ticketRef: 't1' },
          { id: 'a2', ticketRef: 't2' },
        ],
      },
    },
    answer(FETCH_TICKETS_GET_SUCCESS, { organizationId: 'here' }, { tickets: [{ id: 't3', ...here }] }),
    { supportReducers: { tickets: [{ id: 't2' }, { id: 't3' }], activities: [{ id: 'a2' }] } },
  ],
  [
    "a list of a host's visits replaces those of the same host and location",
    {
      visitorsReducers: {
        visits: [
          { id: 'v1', userRefHost: 'me', ...here },
          { id: 'v2', userRefHost: 'you', ...here },
          { id: 'v3', userRefHost: 'me', ...there },
        ],
      },
    },
    answer(FETCH_VISITORS_VISITS_GET_SUCCESS, { organizationId: 'here', userRef: 'me' }, { visits: [] }),
    { visitorsReducers: { visits: [{ id: 'v2' }, { id: 'v3' }] } },
  ],
  [
    "a list of a member's invoices replaces those of the same member",
    {
      billsReducers: {
        bills: [
          { id: 'b1', membershipRef: '42' },
          { id: 'b2', membershipRef: '43' },
          { id: 'b3', companyRef: 'c1' },
        ],
      },
    },
    answer(FETCH_BILLS_GET_SUCCESS, { membershipId: 42 }, { bills: [] }),
    { billsReducers: { bills: [{ id: 'b2' }, { id: 'b3' }] } },
  ],
  [
    'removing an invoice removes its lines',
    {
      billItemsReducers: {
        billItems: [
          { id: 'i1', billRef: 'b1' },
          { id: 'i2', billRef: 'b2' },
        ],
      },
    },
    BILL_REMOVE({ meta: { billId: 'b1' } }),
    { billItemsReducers: { billItems: [{ id: 'i2' }] } },
  ],
  [
    'benefits that are missing from the list of a category lose their category, but are kept',
    {
      benefitsReducers: {
        benefits: [
          { id: 'b1', benefitCategoryRef: 'k1' },
          { id: 'b2', benefitCategoryRef: 'k2' },
        ],
      },
      benefitCategoriesReducers: { benefitCategories: [{ id: 'k1' }, { id: 'k2' }] },
    },
    answer(benefitActions.getInCategory, { categoryId: 'k1' }, { benefits: [], benefitCategories: [{ id: 'k1' }] }),
    {
      benefitsReducers: { benefits: [{ id: 'b1', benefitCategoryRef: '' }, { id: 'b2' }] },
      benefitCategoriesReducers: { benefitCategories: [{ id: 'k2' }, { id: 'k1' }] },
    },
  ],
  [
    'a category that is missing from the response is removed with its products',
    {
      productsReducers: {
        products: [
          { id: 'p1', serviceCategoryRef: 'k1' },
          { id: 'p2', serviceCategoryRef: 'k2' },
        ],
      },
      productCategoriesReducers: { productCategories: [{ id: 'k1' }, { id: 'k2' }] },
    },
    answer(productActions.getInCategory, { categoryId: 'k1' }, { services: [], serviceCategories: [] }),
    {
      productsReducers: { products: [{ id: 'p2' }] },
      productCategoriesReducers: { productCategories: [{ id: 'k2' }] },
    },
  ],
  [
    'deleting a category removes its products',
    {
      productsReducers: {
        products: [
          { id: 'p1', serviceCategoryRef: 'k1' },
          { id: 'p2', serviceCategoryRef: 'k2' },
        ],
      },
      productCategoriesReducers: { productCategories: [{ id: 'k1' }, { id: 'k2' }] },
    },
    answer(productActions.categoryDelete, { categoryId: 'k1' }),
    {
      productsReducers: { products: [{ id: 'p2' }] },
      productCategoriesReducers: { productCategories: [{ id: 'k2' }] },
    },
  ],
])('updates the store: %s', (_, stored, action, expected) => {
  expect(rootReducer(restore(stored), action)).toMatchObject(expected);
});

const monday = { startDate: Date.parse('2026-03-02T00:00Z'), endDate: Date.parse('2026-03-03T00:00Z') };

test.each([
  ['one room on one day', { roomId: 'r1', ...monday }, ['sunday', 'otherRoom', 'there']],
  ['one room from a day on', { roomId: 'r1', startDate: monday.startDate }, ['otherRoom', 'there']],
  ['one location on one day', { ...here, ...monday }, ['sunday', 'there']],
  ['one user from a day on', { userRef: 'me', startDate: monday.startDate }, ['sunday', 'otherRoom', 'there']],
  ['the next page', { ...here, ...monday, searchQueryNext: 'more' }, ['monday', 'sunday', 'otherRoom', 'there']],
])('replaces the stored room bookings that match the request: %s', (_, meta, kept) => {
  const onMonday = { dateStart: '2026-03-02T09:00Z', dateEnd: '2026-03-02T10:00Z' };
  const state = restore({
    roomBookingsReducers: {
      roomBookings: [
        { id: 'monday', roomRef: 'r1', userOwner: { id: 'me' }, ...here, ...onMonday },
        { id: 'sunday', roomRef: 'r1', ...here, dateStart: '2026-03-01T23:00Z', dateEnd: '2026-03-02T00:00Z' },
        // A booking without an owner matches no user.
        { id: 'otherRoom', roomRef: 'r2', ...here, ...onMonday },
        { id: 'there', roomRef: 'r3', userOwner: { id: 'you' }, ...there, ...onMonday },
      ],
    },
  });
  const next = rootReducer(state, answer(FETCH_ROOM_BOOKINGS_GET_SUCCESS, meta, { roomBookings: [] }));
  expect(next.roomBookingsReducers.roomBookings.map(({ id }) => id)).toEqual(kept);
});

test('keeps the state when two calendars refetch the same bookings alternately', () => {
  const booking = (id: string, roomRef: string, hour: string) => ({
    id,
    roomRef,
    ...here,
    dateStart: `2026-03-02T${hour}:00Z`,
    dateEnd: `2026-03-02T${hour}:30Z`,
  });
  const [nine, ten, eleven] = [booking('9', 'r1', '09'), booking('10', 'r2', '10'), booking('11', 'r1', '11')];
  const day = answer(FETCH_ROOM_BOOKINGS_GET_SUCCESS, { ...here, ...monday }, { roomBookings: [nine, ten, eleven] });
  const room = answer(FETCH_ROOM_BOOKINGS_GET_SUCCESS, { roomId: 'r1', ...monday }, { roomBookings: [nine, eleven] });
  const state = rootReducer(undefined, day);
  expect(rootReducer(rootReducer(state, room), day)).toBe(state);
});

test('keeps every list in the state defined when a response lacks it', () => {
  const actions = readdirSync(join(__dirname, 'actions')).flatMap((file) =>
    Object.values(require(`./actions/${file}`)),
  );
  const types = (actions as Partial<StoreAction>[]).flatMap(({ type }) =>
    /^FETCH.*_GET_SUCCESS$/.test(`${type}`) ? type : [],
  );
  expect(types).toContain(FETCH_TICKETS_GET_SUCCESS.type);

  const getLists = (state: RootState) =>
    Object.entries(state).flatMap(([name, slice]) =>
      Object.keys(slice)
        .filter((field) => Array.isArray(slice[field as keyof typeof slice]))
        .map((field) => `${name}.${field}`),
    );
  const initial = rootReducer(undefined, { type: '' });
  for (const type of types as string[])
    expect(getLists(rootReducer(initial, { type, payload: {}, meta: {} }))).toEqual(
      expect.arrayContaining(getLists(initial)),
    );
});

test('changing the lines of an invoice updates its totals without rounding errors', () => {
  const line = { id: 'i1', billRef: 'b1', grossAmount: 10.1 };
  const changed = { ...line, grossAmount: 30.3 };
  let state = restore({ billsReducers: { bills: [{ id: 'b1', amount: 0, amountWithUpcomingItems: 20.2 }] } });
  const totals = [
    answer(FETCH_BILL_ITEM_CREATE_SUCCESS, undefined, { billItem: line }),
    answer(FETCH_BILL_ITEM_UPDATE_SUCCESS, { billItemOld: line }, { billItem: changed }),
    answer(FETCH_BILL_ITEM_DELETE_SUCCESS, { billItem: changed, billItemId: 'i1' }),
  ].map((action) => {
    state = rootReducer(state, action);
    const [bill] = state.billsReducers.bills;
    return [bill?.amount, bill?.amountWithUpcomingItems, state.billItemsReducers.billItems.length];
  });
  expect(totals).toEqual([
    [10.1, 30.3, 1],
    [30.3, 50.5, 1],
    [0, 20.2, 0],
  ]);
});

const signIn = FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'me' } });

test.each<[string, object, StoreAction, (name: string) => boolean]>([
  ['a guest has signed in', {}, signIn, (name) => name === 'activitiesReducers'],
  ['another user has signed in', { userRef: 'you' }, signIn, (name) => !/^(network|organizations|settings)/.test(name)],
  [
    'the session has expired',
    { userRef: 'you' },
    FETCH_FAILURE_UNAUTHORIZED(),
    (name) => !/^(network|organizations|settings)/.test(name),
  ],
  [
    'the store is purged',
    { userRef: 'you' },
    STORE_PURGE(),
    (name) => !/^(unconfirmedRequests|paymentOutcomes)/.test(name),
  ],
])('resets only the affected slices when %s', (_, settings, action, isEmptied) => {
  const names = (Object.keys(slices) as (keyof RootState)[]).filter((name) => name !== 'intlReducers');
  const filled = Object.fromEntries(
    names.map((name) => {
      const lists = Object.keys(slices[name].getInitialState());
      return [name, Object.fromEntries(lists.map((list) => [list, [{ id: 'x' }]]))];
    }),
  );
  const state = restore({ ...filled, networkReducers: { network: { id: 'x' } }, settingsReducers: { settings } });
  const next = rootReducer(state, action);
  const emptied = names.filter((name) => next[name] === slices[name](undefined, { type: '' }));
  expect(emptied).toEqual(names.filter(isEmptied));
  if (action !== signIn) expect(next.settingsReducers.settings).toEqual({});
});
