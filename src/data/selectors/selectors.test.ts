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
import { useSelectorDeskBookingsByDate } from './deskBookings';
import { getSortedMemberships, selectMembershipByOrganizationId, useSelectorIsPaymentFailed } from './memberships';
import { selectOrganizationsMy } from './organizations';
import { useSelectorRoomSchedule } from './roomBookings';
import { createResourceSelectors } from './selectResources';

/** Records hold only the fields that the selectors read. */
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
  ['a member there', [mine], 'here', 'ADMIN_ROLE_TYPE'],
  ['a member elsewhere', [mine], 'there', 'MEMBER_NETWORK_ROLE_TYPE'],
  ['nobody, once a member', [{ ...mine, type: 'nonmember' }], 'here', undefined],
  ['nobody, among others', [{ ...mine, userRef: 'you' }], 'here', undefined],
])('the viewer of a location is %s', (_, memberships, organizationId, roleType) => {
  expect(selectMembershipByOrganizationId(createState(memberships), organizationId)?.roleType).toBe(roleType);
});

test.each([
  ['members: their own, whoever else may know of it, and what the network shows', [mine], [], ['here', 'club', 'open']],
  ['who asks to join: that one, too', [], [{ userRef: 'me', organizationRef: 'closed' }], ['closed', 'open']],
  ['everybody else: what is public', [], [], ['open']],
])('the locations that the app lists for %s', (_, memberships, membershipRequests, listed) => {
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
  expect(selectOrganizationsMy(state).map(({ id }) => id)).toEqual(listed);
});

test('the count of the locations takes what waits there, and tickets once', () => {
  const badges = [
    { type: 'ticket', ticketRef: 't1', organizationRef: 'here' },
    { type: 'ticket', ticketRef: 't1', organizationRef: 'here' },
    { type: 'activity', activityRef: 'a1', organizationRef: 'there' },
    { type: 'activity', activityRef: 'a1', organizationRef: 'there' },
    { type: 'visitRequest', organizationRef: 'elsewhere' },
    { type: 'event', organizationRef: 'here' },
  ];
  expect(selectLocationsBadge(createState([mine], badges))).toBe(3);
  expect(selectLocationsBadge(createState([], badges))).toBe(0);
});

test('members stand by name, whatever its case; the older of two equal ones first', () => {
  const people = [
    { id: 1, user: { name: 'Zoe' } },
    { id: 2, user: { name: 'anna' }, createDate: '2026-02-01' },
    { id: 3, user: { name: ' Anna' }, createDate: '2026-01-01' },
    { id: 4, user: {} },
  ];
  expect(getSortedMemberships(people as never).map(({ id }) => id)).toEqual([4, 3, 2, 1]);
});

test('a product that was closed to whoever looked before is not listed by its name alone', () => {
  const closed = { id: 'closed', organizationRef: 'here', title: 'Locker', visibilityType: 'members', options: [] };
  const products = [closed, { ...closed, id: 'open', applicationType: 'SERVICE_APPLICATION_TYPE_NONE' }];
  const state = createState([mine], [], { productsReducers: { products } });
  expect(productSelectors.selectVisible(state, 'here').map(({ id }) => id)).toEqual(['open']);
});

test('administrators book what a company is to hold later on, until that day', () => {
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

test('calendars show what takes place in their hours, and nothing that was cancelled', () => {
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

test.each([
  ['their own', { billAutoChargeFailed: true }, {}, true],
  ['that of their company', {}, { billAutoChargeFailed: true }, true],
  ['that of a company which is gone', {}, { billAutoChargeFailed: true, deleteDate: '2026-01-01' }, false],
])('a member is warned of a charge that failed: %s', (_, ofMember, ofCompany, isFailed) => {
  const membership = { ...mine, ...ofMember, companyRef: 'acme' };
  const companiesReducers = { companies: [{ id: 'acme', ...ofCompany }] };
  const store = createStore();
  store.dispatch(STORE_RESTORE({ payload: { companiesReducers } }));
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store, children });
  const { result } = renderHook(() => useSelectorIsPaymentFailed(membership as Membership), { wrapper });
  expect(result.current).toBe(isFailed);
});

test('the newest invoice comes first, however many digits its number has', () => {
  const bills = ['INV-9999', 'INV-10001', 'INV-10000'].map((title) => ({ title }) as Bill);
  expect(getSortedBills(bills).map(({ title }) => title)).toEqual(['INV-10001', 'INV-10000', 'INV-9999']);
});
