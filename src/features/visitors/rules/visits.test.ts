import { getUserHasVisitCancelPermission, isVisitCodeNeeded } from './visits';

test.each([
  ['its host', 'ben', false, undefined, true],
  ['an administrator', 'anna', true, undefined, true],
  ['anybody else', 'mei', false, undefined, false],
  ['its host, once the visitor is in the house', 'ben', false, '2026-03-04T12:00:00Z', false],
  ['an administrator, once the visitor is in the house', 'anna', true, '2026-03-04T12:00:00Z', false],
])('a visit can be cancelled by %s', (_, userRef, membershipIsAdmin, checkInDate, isOffered) => {
  const visit = { id: 'visit', userRefHost: 'ben', checkInDate } as never;
  expect(getUserHasVisitCancelPermission({ membershipIsAdmin, userRef, visit })).toBe(isOffered);
});

test.each([
  ['later on the day of the visit', {}, true],
  ['the day after', { date: '2026-03-03T12:00:00Z' }, false],
  ['by somebody who has yet to check out', { checkInDate: '2026-03-04T12:00:00Z' }, true],
  ['by somebody who stays past midnight', { date: '2026-03-03T12:00:00Z', checkInDate: '2026-03-03T12:00:00Z' }, true],
  ['by nobody who forgot to check out', { date: '2026-03-02T12:00:00Z', checkInDate: '2026-03-02T12:00:00Z' }, false],
  ['by nobody who has left', { checkInDate: '2026-03-04T12:00:00Z', checkOutDate: '2026-03-04T13:00:00Z' }, false],
])('the code of a visit is needed %s', (_, visit, isNeeded) => {
  const place = { timezoneId: 'Europe/Berlin', visitorsCheckOutEnabled: true };
  const now = Date.parse('2026-03-04T18:00:00Z');
  expect(isVisitCodeNeeded({ date: '2026-03-04T12:00:00Z', ...visit } as never, place, now)).toBe(isNeeded);
});
