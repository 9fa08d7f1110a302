import type { PrintedPages } from '@/data/records/printedPages';
import { assertAllowed, isAdministrator } from '../../access';
import type { AddAreaRoutes } from '../../api';
import { findMembership } from '../../members';

/** Number of pages that a member has printed. The mock server always returns the same numbers. */
export const addRoutes: AddAreaRoutes = ({ get }) => {
  get('/memberships/v1.2/:membershipId/printers/pages', (call): PrintedPages => {
    const { id, organizationRef, userRef } = findMembership(call);
    assertAllowed(userRef === call.viewer.userRef || isAdministrator(call, organizationRef));
    return {
      printersUserId: 4100 + Number(id),
      printedMonthCurrentBnw: 1234,
      printedMonthCurrentColor: 0,
      printedMonthPreviousBnw: 87,
      printedMonthPreviousColor: 12,
    };
  });
};
