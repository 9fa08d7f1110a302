import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { isSameId } from '@/data/helpers/ids';
import { paymentTypeIsExternal } from '@/data/helpers/paymentTypes';
import type { BillItem } from '@/data/records/billItem';
import type { Membership } from '@/data/records/membership';
import type { Transaction } from '@/data/records/transaction';
import type { User } from '@/data/records/user';
import { isCompanyManager } from '@/features/membership/rules/permissions';

/** What a booking or a ticket tells of its payment. */
interface Paid {
  billItem?: BillItem;
  paymentType?: string;
  transaction?: Transaction;
}

interface Booking extends Paid {
  organizationRef: string;
  userOwner?: User;
}

export interface BookingViewer {
  /** The viewer's, at all locations. */
  memberships: Membership[];
  /** The viewer, when signed in. */
  userRef: string | undefined;
}

interface Viewed extends BookingViewer {
  booking: Booking;
}

const isAdministrator = ({ booking, memberships }: Viewed) =>
  memberships.some(
    ({ organizationRef, roleType }) =>
      organizationRef === booking.organizationRef && isMembershipRoleTypeAdmin(roleType),
  );

/** Whether the viewer manages the company that has paid, or is going to. */
export function isPaidByManagedCompany({ billItem, transaction = {} }: Paid, memberships: Membership[]) {
  const { company } = billItem ?? transaction.credits ?? transaction.dayPasses ?? transaction.money ?? {};
  return (
    company?.id !== undefined &&
    memberships.some((membership) => isCompanyManager({ membership }) && isSameId(membership.companyRef, company.id))
  );
}

export const userIsCurrentBookingOwner = ({ userOwner }: Pick<Booking, 'userOwner'>, userRef: string | undefined) =>
  Boolean(userRef) && userOwner?.id === userRef;

/** Whether the viewer may change a booking, and read its memo. */
export const getUserHasBookingPrivateInfoPermission = (viewed: Viewed) =>
  userIsCurrentBookingOwner(viewed.booking, viewed.userRef) || isAdministrator(viewed);

/** Whether the viewer may read how a booking was paid. */
export const getUserHasBookingPaymentPermission = (viewed: Viewed) =>
  getUserHasBookingPrivateInfoPermission(viewed) || isPaidByManagedCompany(viewed.booking, viewed.memberships);

/**
 * Whether the viewer may cancel a booking. Managers take back what their company pays for; what was paid outside of the
 * app is for administrators to cancel.
 */
export const getUserHasBookingDeletePermission = (viewed: Viewed) =>
  isAdministrator(viewed) ||
  (getUserHasBookingPaymentPermission(viewed) && !paymentTypeIsExternal(viewed.booking.paymentType));
