import { getUserHasVisitCancelPermission, isVisitCodeNeeded } from './visits';

const canCancel = (userRef: string, membershipIsAdmin: boolean, checkInDate?: string) =>
  getUserHasVisitCancelPermission({
    membershipIsAdmin,
    userRef,
    visit: { id: 'visit', userRefHost: 'ben', checkInDate } as never,
  });

test('allows the host and administrators to cancel a visit until the visitor has checked in', () => {
  expect([canCancel('ben', false), canCancel('anna', true)]).toEqual([true, true]);
  const checkInDate = '2026-03-04T12:00:00Z';
  expect([canCancel('ben', false, checkInDate), canCancel('anna', true, checkInDate)]).toEqual([false, false]);
});

test('does not allow other users to cancel a visit', () => {
  expect(canCancel('mei', false)).toBe(false);
});

function isCodeNeeded(visit: object) {
  const location = { timezoneId: 'Europe/Berlin', visitorsCheckOutEnabled: true };
  const now = Date.parse('2026-03-04T18:00:00Z');
  return isVisitCodeNeeded({ date: '2026-03-04T12:00:00Z', ...visit } as never, location, now);
}

test.each([
  ['until the end of the day', {}],
  ['until the visitor checks out', { checkInDate: '2026-03-04T12:00:00Z' }],
  ['if the visitor stays past midnight', { date: '2026-03-03T12:00:00Z', checkInDate: '2026-03-03T12:00:00Z' }],
])('shows the code of a visit %s', (_, visit) => {
  expect(isCodeNeeded(visit)).toBe(true);
});

test.each([
  ['on the next day', { date: '2026-03-03T12:00:00Z' }],
  ['if the visitor forgot to check out', { date: '2026-03-02T12:00:00Z', checkInDate: '2026-03-02T12:00:00Z' }],
  ['after check-out', { checkInDate: '2026-03-04T12:00:00Z', checkOutDate: '2026-03-04T13:00:00Z' }],
])('hides the code of a visit %s', (_, visit) => {
  expect(isCodeNeeded(visit)).toBe(false);
});
