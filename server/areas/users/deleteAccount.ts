import type { Call } from '../../api';
import { cancelBookings, cancelTicket } from '../../cancellations';
import type { Data } from '../../data/data';
import { assertAdministratorRemains, leaveLocation } from '../../departures';
import { removeFiles } from '../../files';
import { isUpcoming } from '../../history';
import { administratorFields } from '../../money/present';
import { cancelPendingPurchases } from '../../money/refunds';
import { isCurrent, removeWhere } from '../../records';
import { findEventOfTicket } from '../events/access';
import { correctInvoices } from '../invoices/corrections';
import type { Account } from './data';

/**
 * The viewer leaves for good. What others have from or with them stays, without saying who it was, and so do their
 * invoices.
 */
export function deleteAccount(call: Call) {
  const { data, viewer } = call;
  const { email, userRef } = viewer;
  const isTheirs = (record: { userRef?: string }) => record.userRef === userRef;
  for (const membership of data.memberships.filter(isTheirs)) {
    const { organizationRef } = membership;
    // Who is alone at a location leaves nobody behind.
    const hasOthers = data.memberships.some(
      (each) => each.organizationRef === organizationRef && each.type === 'member' && !isTheirs(each),
    );
    if (hasOthers) assertAdministratorRemains(data, organizationRef, [membership]);
  }
  cancelPendingPurchases(data, { userRef });
  cancelPlans(call);
  const memberships = data.memberships.filter(isTheirs);
  for (const membership of memberships) if (membership.type === 'member') leaveLocation(call, membership);
  // What gives them something back names them for good, and reaches them.
  correctInvoices(data);
  for (const membership of memberships)
    for (const field of ['billingAddress', ...administratorFields] as const) delete membership[field];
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

/** What they had booked is free for others. What comes back for it is up to the ordinary rules. */
function cancelPlans(call: Call) {
  const { data, viewer } = call;
  const { userRef } = viewer;
  for (const booking of data.roomBookings.filter((each) => isCurrent(each) && isUpcoming(each.dateEnd)))
    booking.attendees = booking.attendees?.filter(({ user }) => user?.id !== userRef);
  cancelBookings(call, userRef, (_, { end }) => isUpcoming(end));
  for (const ticket of data.eventUsers.filter(isCurrent))
    if (ticket.userRef === userRef && isUpcoming(findEventOfTicket(call, ticket).endDate)) cancelTicket(call, ticket);
}

/** At receptions they left their name and how to reach them. */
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
