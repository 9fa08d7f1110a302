import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { selectMembershipsByUserId } from '@/data/selectors/memberships';
import { useAppSelector } from '@/data/store/hooks';
import type { BookingViewer } from '../rules/permissions';

/** Who looks at a booking, for the rules that say what they may do with it. */
export function useBookingViewer(): BookingViewer {
  const { userRef } = useOrganizationContext();
  return { memberships: useAppSelector(selectMembershipsByUserId), userRef };
}
