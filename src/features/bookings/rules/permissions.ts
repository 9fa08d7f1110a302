import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { paymentTypeIsExternal } from '@/data/helpers/paymentTypes';
import type { Membership } from '@/data/records/membership';
import type { User } from '@/data/records/user';

interface Booking {
  paymentType?: string;
  userOwner?: User;
}

interface Viewed {
  booking: Booking;
  /** The viewer's, at the location of the booking. */
  membership: Partial<Membership> | undefined;
  /** The viewer, when signed in. */
  userRef: string | undefined;
}

export const userIsCurrentBookingOwner = ({ userOwner }: Booking, userRef: string | undefined) =>
  Boolean(userRef) && userOwner?.id === userRef;

/** Whether the viewer may change a booking, and read its memo and its payment. */
export const getUserHasBookingPrivateInfoPermission = ({ booking, membership, userRef }: Viewed) =>
  userIsCurrentBookingOwner(booking, userRef) || isMembershipRoleTypeAdmin(membership?.roleType);

/** Whether the viewer may cancel a booking. One that was paid outside of the app is for administrators to cancel. */
export const getUserHasBookingDeletePermission = (viewed: Viewed) =>
  getUserHasBookingPrivateInfoPermission(viewed) &&
  (isMembershipRoleTypeAdmin(viewed.membership?.roleType) || !paymentTypeIsExternal(viewed.booking.paymentType));
