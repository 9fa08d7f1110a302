import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { isSameId } from '@/data/comparison/ids';
import { paymentTypeIsExternal } from '@/data/money/paymentTypes';
import type { BillItem } from '@/data/records/billItem';
import type { Membership } from '@/data/records/membership';
import type { Transaction } from '@/data/records/transaction';
import type { User } from '@/data/records/user';
import { isCompanyManager } from '@/features/membership/rules/permissions';

/** Payment fields that bookings and tickets have in common. */
interface PaymentFields {
  billItem?: BillItem;
  paymentType?: string;
  transaction?: Transaction;
}

interface BookingWithPayment extends PaymentFields {
  organizationRef: string;
  userOwner?: User;
}

export interface ViewerWithMemberships {
  /** Memberships of the signed-in user at all locations. */
  memberships: Membership[];
  userRef: string | undefined;
}

interface BookingAndViewer extends ViewerWithMemberships {
  booking: BookingWithPayment;
}

const isAdministrator = ({ booking, memberships }: BookingAndViewer) =>
  memberships.some(
    ({ organizationRef, roleType }) =>
      organizationRef === booking.organizationRef && isMembershipRoleTypeAdmin(roleType),
  );

/** Whether the signed-in user manages the company that has paid or will pay. */
export function isPaidByManagedCompany({ billItem, transaction = {} }: PaymentFields, memberships: Membership[]) {
  const { company } = billItem ?? transaction.credits ?? transaction.dayPasses ?? transaction.money ?? {};
  return (
    company?.id !== undefined &&
    memberships.some((membership) => isCompanyManager({ membership }) && isSameId(membership.companyRef, company.id))
  );
}

export const userIsCurrentBookingOwner = (
  { userOwner }: Pick<BookingWithPayment, 'userOwner'>,
  userRef: string | undefined,
) => Boolean(userRef) && userOwner?.id === userRef;

/** Whether the signed-in user can edit a booking and read its memo. */
export const getUserHasBookingPrivateInfoPermission = (viewed: BookingAndViewer) =>
  userIsCurrentBookingOwner(viewed.booking, viewed.userRef) || isAdministrator(viewed);

/** Whether the signed-in user can see how a booking was paid. */
export const getUserHasBookingPaymentPermission = (viewed: BookingAndViewer) =>
  getUserHasBookingPrivateInfoPermission(viewed) || isPaidByManagedCompany(viewed.booking, viewed.memberships);

/**
 * Whether the signed-in user can cancel a booking. Managers can cancel what their company pays for. Only admins can
 * cancel bookings that were paid outside the app.
 */
export const getUserHasBookingDeletePermission = (viewed: BookingAndViewer) =>
  isAdministrator(viewed) ||
  (getUserHasBookingPaymentPermission(viewed) && !paymentTypeIsExternal(viewed.booking.paymentType));
