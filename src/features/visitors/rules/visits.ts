import type { IntlShape } from 'react-intl';
import { formatDuration } from '@/data/helpers/durations';
import type { Visit } from '@/data/records/visit';

interface Viewed {
  membershipIsAdmin: boolean;
  userRef: string | undefined;
  visit: Visit | undefined;
}

/** A visit is up to its host and the administrators. */
export const getUserHasVisitEditPermission = ({ membershipIsAdmin, userRef, visit }: Viewed): boolean =>
  visit !== undefined && (membershipIsAdmin || visit.userRefHost === userRef);

export const getUserHasVisitCancelPermission = (viewed: Viewed): boolean =>
  getUserHasVisitEditPermission(viewed) && !viewed.visit?.checkInDate;

/** How long a visitor who has left was here. */
export const getVisitDuration = (intl: IntlShape, { checkInDate, checkOutDate }: Visit) =>
  formatDuration(intl, Date.parse(checkOutDate ?? '') - Date.parse(checkInDate ?? ''));
