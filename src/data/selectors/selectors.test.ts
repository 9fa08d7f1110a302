import { renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { DAY } from '@/data/dates/durations';
import type { Bill } from '@/data/records/bill';
import type { Membership } from '@/data/records/membership';
import { createStore } from '@/data/store/createStore';
import { STORE_RESTORE } from '@/data/store/defineSlice';
import { type RootState, rootReducer } from '@/data/store/rootReducer';
import { selectLocationsBadge } from './badges';
import { getSortedBills } from './bills';
import { productSelectors } from './catalogs';
import { createResourceSelectors } from './createResourceSelectors';
import { useSelectorDeskBookingsByDate } from './deskBookings';
import { getSortedMemberships, selectViewerMembership, useSelectorIsPaymentFailed } from './memberships';
import { selectVisibleOrganizations } from './organizations';
import { useSelectorRoomSchedule } from './roomBookings';

/** Creates a state whose records only have the fields that the selectors read. */
function createState(memberships: object[], badges: object[] = [], more: object = {}): RootState {
  const payload = {
    badgesReducers: { badges },
    membershipsReducers: { memberships },
    organizationsReducers: { organizations: [{ id: 'here' }, { id: 'there' }] },
    settingsReducers: { settings: { userRef: 'me' } },
    ...more,
  };
  return rootReducer(undefined, STORE_RESTORE({ payload }));
}

const mine = { id: 1, type: 'member', userRef: 'me', organizationRef: 'here', roleType: 'ADMIN_ROLE_TYPE' };

test.each([
  ['a member of the location', [mine], 'here', 'ADMIN_ROLE_TYPE'],
  ['a member of another location', [mine], 'there', 'MEMBER_NETWORK_ROLE_TYPE'],
  ['a former member', [{ ...mine, type: 'nonmember' }], 'here', undefined],
  ['a user without a membership', [{ ...mine, userRef: 'you' }], 'here', undefined],
])('returns the role of %s', (_, memberships, organizationId, roleType) => {
  expect(selectViewerMembership(createState(memberships), organizationId)?.roleType).toBe(roleType);
});

test.each([
  ['a member, including those visible to members of other locations', [mine], [], ['here', 'club', 'open']],
  ['a user who has asked to join one', [], [{ userRef: 'me', organizationRef: 'closed' }], ['closed', 'open']],
  ['a user without a membership or request', [], [], ['open']],
])('lists the locations for %s', (_, memberships, membershipRequests, listed) => {
  const organizations = [
    { id: 'closed', informationVisibilityType: 'members' },
    { id: 'here', informationVisibilityType: 'members' },
    { id: 'club', informationVisibilityType: 'networkMembers' },
    { id: 'open', informationVisibilityType: 'public' },
  ];
  const state = createState(memberships, [], {
    membershipRequestsReducers: { membershipRequests },
    organizationsReducers: { organizations },
  });
  expect(selectVisibleOrganizations(state).map(({ id }) => id)).toEqual(listed);
});

test('counts the badges of all locations unless a feature is off, and several badges of a support ticket as one', () => {
  const features = { supportEnabled: true, supportVisibilityType: 'members', streamVisibilityType: 'networkMembers' };
  const organizations = [
    { id: 'here', ...features, streamEnabled: false },
    { id: 'there', ...features, streamEnabled: true },
  ];
  const badges = [
    { type: 'ticket', ticketRef: 't1', organizationRef: 'here' },
    { type: 'ticket', ticketRef: 't1', organizationRef: 'here' },
    { type: 'activity', activityRef: 'a1', organizationRef: 'there' },
    { type: 'activity', activityRef: 'a1', organizationRef: 'there' },
    { type: 'activity', activityRef: 'a2', organizationRef: 'here' },
    { type: 'visitRequest', organizationRef: 'elsewhere' },
    { type: 'event', organizationRef: 'here' },
  ];
  const getNumber = (memberships: object[]) =>
    selectLocationsBadge(createState(memberships, badges, { organizationsReducers: { organizations } }));
  expect([getNumber([mine]), getNumber([])]).toEqual([3, 0]);
});

test('sorts members by name, ignoring case, and members with the same name by creation date', () => {
  const people = [
    { id: 1, user: { name: 'Zoe' } },
    { id: 2, user: { name: 'anna' }, createDate: '2026-02-01' },
    { id: 3, user: { name: ' Anna' }, createDate: '2026-01-01' },
    { id: 4, user: {} },
  ];
  expect(getSortedMemberships(people as never).map(({ id }) => id)).toEqual([4, 3, 2, 1]);
});

test('omits a product of which the store only has the title', () => {
  const closed = { id: 'closed', organizationRef: 'here', title: 'Locker', visibilityType: 'members', options: [] };
  const products = [closed, { ...closed, id: 'open', applicationType: 'SERVICE_APPLICATION_TYPE_NONE' }];
  const state = createState([mine], [], { productsReducers: { products } });
  expect(productSelectors.selectVisible(state, 'here').map(({ id }) => id)).toEqual(['open']);
});

test('admins can book a room on days when it is not assigned to a company', () => {
  const subscription = { startDate: '2026-04-01T15:00:00+02:00', endDate: '2026-05-01T00:00:00+02:00' };
  const rooms = [
    { id: 'let', organizationRef: 'here', companies: [{ id: 'acme' }] },
    { id: 'let in April', organizationRef: 'here', companies: [{ id: 'acme', subscription }] },
  ];
  const { selectBookable } = createResourceSelectors((state) => state.roomsReducers.rooms);
  const state = createState([mine], [], { roomsReducers: { rooms } });
  const list = (day: string) => {
    const start = Date.parse(`${day}T00:00:00+02:00`);
    return selectBookable(state, 'here', start, start + DAY).map(({ id }) => id);
  };
  expect(['2026-03-31', '2026-04-01', '2026-04-30', '2026-05-01'].map(list)).toEqual([
    ['let in April'],
    [],
    [],
    ['let in April'],
  ]);
});

test('the schedule contains overlapping bookings, but no cancelled ones', () => {
  const at = (hour: number) => Date.UTC(2026, 2, 4, hour);
  const toText = (hour: number) => new Date(at(hour)).toISOString();
  const bookings = [
    { id: 'runs', from: 9, until: 11 },
    { id: 'is over', from: 8, until: 10 },
    { id: 'was cancelled', from: 10, until: 11, deleteDate: toText(7) },
  ].map(({ from, until, ...booking }) => ({
    ...booking,
    organizationRef: 'here',
    dates: [toText(from), toText(until)],
  }));
  const store = createStore();
  const payload = {
    roomBookingsReducers: {
      roomBookings: bookings.map(({ dates: [dateStart, dateEnd], ...booking }) => ({
        ...booking,
        roomRef: 'room',
        dateStart,
        dateEnd,
      })),
    },
    deskBookingsReducers: {
      deskBookings: bookings.map(({ dates: [startDate, endDate], ...booking }) => ({ ...booking, startDate, endDate })),
    },
  };
  store.dispatch(STORE_RESTORE({ payload }));
  const hours = { fromMsec: at(10), untilMsec: at(12) };
  const { result } = renderHook(
    () => [
      useSelectorRoomSchedule({ roomId: 'room', ...hours }),
      useSelectorDeskBookingsByDate({ organizationId: 'here', ...hours }),
    ],
    { wrapper: ({ children }: { children: ReactNode }) => createElement(Provider, { store, children }) },
  );
  expect(result.current.map((list) => list.map(({ id }) => id))).toEqual([['runs'], ['runs']]);
});

function renderIsPaymentFailed(ofMember: object, ofCompany: object) {
  const membership = { ...mine, ...ofMember, companyRef: 'acme' };
  const store = createStore();
  store.dispatch(STORE_RESTORE({ payload: { companiesReducers: { companies: [{ id: 'acme', ...ofCompany }] } } }));
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store, children });
  return renderHook(() => useSelectorIsPaymentFailed(membership as Membership), { wrapper }).result.current;
}

test('recognizes failed payments of a member and their company, unless the company is deleted', () => {
  const failed = { billAutoChargeFailed: true };
  expect(renderIsPaymentFailed(failed, {})).toBe(true);
  expect(renderIsPaymentFailed({}, failed)).toBe(true);
  expect(renderIsPaymentFailed({}, { ...failed, deleteDate: '2026-01-01' })).toBe(false);
});

test('sorts invoices by number, the highest first', () => {
  const bills = ['INV-9999', 'INV-10001', 'INV-10000'].map((title) => ({ title }) as Bill);
  expect(getSortedBills(bills).map(({ title }) => title)).toEqual(['INV-10001', 'INV-10000', 'INV-9999']);
});
