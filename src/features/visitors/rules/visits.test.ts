import { getUserHasVisitCancelPermission } from './visits';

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
