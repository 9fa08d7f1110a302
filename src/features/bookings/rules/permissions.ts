import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { isSameId } from '@/data/comparison/ids';
import { paymentTypeIsExternal } from '@/data/money/paymentTypes';
import type { BillItem } from '@/data/records/billItem';
import type { Membership } from '@/data/records/membership';
import type { Transaction } from '@/data/records/transaction';
import type { User } from '@/data/records/user';
import { isCompanyManager } from '@/features/membership/rules/permissions';

/** What a booking or a ticket tells of its payment. */
interface PaymentFields {
  billItem?: BillItem;
  paymentType?: string;
  transaction?: Transaction;
}

interface BookingWithPayment extends PaymentFields {
  organizationRef: string;
  userOwner?: User;
}

export interface BookingViewer {
  /** The viewer's, at all locations. */
  memberships: Membership[];
  /** The viewer, when signed in. */
  userRef: string | undefined;
}

interface BookingAndViewer extends BookingViewer {
  booking: BookingWithPayment;
}

const isAdministrator = ({ booking, memberships }: BookingAndViewer) =>
  memberships.some(
    ({ organizationRef, roleType }) =>
      organizationRef === booking.organizationRef && isMembershipRoleTypeAdmin(roleType),
  );

/** Whether the viewer manages the company that has paid, or is going to. */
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

/** Whether the viewer may change a booking, and read its memo. */
export const getUserHasBookingPrivateInfoPermission = (viewed: BookingAndViewer) =>
  userIsCurrentBookingOwner(viewed.booking, viewed.userRef) || isAdministrator(viewed);

/** Whether the viewer may read how a booking was paid. */
export const getUserHasBookingPaymentPermission = (viewed: BookingAndViewer) =>
  getUserHasBookingPrivateInfoPermission(viewed) || isPaidByManagedCompany(viewed.booking, viewed.memberships);

/**
 * Whether the viewer may cancel a booking. Managers take back what their company pays for; what was paid outside of the
 * app is for administrators to cancel.
 */
export const getUserHasBookingDeletePermission = (viewed: BookingAndViewer) =>
  isAdministrator(viewed) ||
  (getUserHasBookingPaymentPermission(viewed) && !paymentTypeIsExternal(viewed.booking.paymentType));
