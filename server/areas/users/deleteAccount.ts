import type { Call } from '../../api';
import { cancelBookingsOfUser, cancelEventTicket } from '../../cancellations';
import type { Data } from '../../data/data';
import { assertAdministratorRemains, leaveLocation } from '../../departures';
import { removeFiles } from '../../files';
import { isUpcoming } from '../../history';
import { cancelPendingPurchases } from '../../money/refunds';
import { fieldsForAdministrators } from '../../money/serialize';
import { isNotDeleted, removeWhere } from '../../records';
import { findEventOfTicket } from '../events/access';
import { correctInvoices } from '../invoices/corrections';
import type { Account } from './data';

/**
 * Deletes the viewer's account and personal data. Records that others need are kept without the user's name. Issued
 * invoices don't change.
 */
export function deleteAccount(call: Call) {
  const { data, viewer } = call;
  const { email, userRef } = viewer;
  const isTheirs = (record: { userRef?: string }) => record.userRef === userRef;
  for (const membership of data.memberships.filter(isTheirs)) {
    const { organizationRef } = membership;
    // The last member of a location can delete their account even as its administrator.
    const hasOthers = data.memberships.some(
      (each) => each.organizationRef === organizationRef && each.type === 'member' && !isTheirs(each),
    );
    if (hasOthers) assertAdministratorRemains(data, organizationRef, [membership]);
  }
  cancelPendingPurchases(data, { userRef });
  cancelBookingsAndTickets(call);
  const memberships = data.memberships.filter(isTheirs);
  for (const membership of memberships) if (membership.type === 'member') leaveLocation(call, membership);
  // Create refund invoices now, while the name and email address of the payer are still known.
  correctInvoices(data);
  for (const membership of memberships)
    for (const field of ['billingAddress', ...fieldsForAdministrators] as const) delete membership[field];
  removeWhere(data.membershipRequests, isTheirs);
  for (const list of [data.badges, data.sessions, data.paymentMethods, data.paymentMethodSetups])
    removeWhere<{ userRef?: string }>(list, isTheirs);
  removeWhere(data.blocks, (block) => isTheirs(block) || block.blockedRef === userRef);
  removeWhere(data.codes, (code) => isTheirs(code) || code.email === email);
  removeWhere(data.tokens, ({ subject }) => subject === email || subject === userRef);
  data.notificationSettings.delete(userRef);
  anonymizeVisits(data, viewer);

  removeFiles(data, userRef, [viewer.user.photoKey]);
  data.accounts.splice(data.accounts.indexOf(viewer), 1, {
    userRef,
    email: '',
    user: { id: userRef, createDate: viewer.user.createDate, deleteDate: new Date().toISOString() },
  });
}

/** Cancels upcoming bookings and tickets. The usual refund rules apply. */
function cancelBookingsAndTickets(call: Call) {
  const { data, viewer } = call;
  const { userRef } = viewer;
  for (const booking of data.roomBookings.filter((each) => isNotDeleted(each) && isUpcoming(each.dateEnd)))
    booking.attendees = booking.attendees?.filter(({ user }) => user?.id !== userRef);
  cancelBookingsOfUser(call, userRef, (_, { end }) => isUpcoming(end));
  for (const ticket of data.eventUsers.filter(isNotDeleted))
    if (ticket.userRef === userRef && isUpcoming(findEventOfTicket(call, ticket).endDate))
      cancelEventTicket(call, ticket);
}

/** Removes the user's name and contact details from visits and requests at receptions. */
function anonymizeVisits(data: Data, { email, userRef }: Account) {
  const isVisitor = (record: { visitorEmail: string }) => record.visitorEmail === email;
  for (const visit of data.visits)
    if (visit.userRefVisitor === userRef || isVisitor(visit))
      Object.assign(visit, {
        visitorName: '',
        visitorSurname: '',
        visitorEmail: '',
        visitorPhoneNumber: '',
        comment: '',
        userRefVisitor: undefined,
      });
  removeWhere(data.visitRequests, isVisitor);
  removeWhere(data.visitRequestsRejected, isVisitor);
  removeWhere(data.visitorContacts, isVisitor);
}
