/*
 * Builds the complete in-memory data of the sample network. Each area contributes its own lists,
 * which are merged with the network and the empty stores into one object. Steps that need the
 * whole object follow: billing periods, invoice texts and payments, the payment history of
 * purchases, and finally the notifications. Pictures are collected in a shared map while the areas
 * run.
 */
import * as areaData from '../areas/data';
import { storeInvoiceTexts } from '../areas/invoices/invoiceTexts';
import { recordInvoicePayment } from '../areas/invoices/payments';
import { createFileUrl } from '../files';
import { updateUpcomingPeriod } from '../money/planBilling';
import { recordPayment } from '../money/transactions';
import { originPlaceholder } from '../originPlaceholder';
import type { AddPicture, Data } from './data';
import { createNotifications } from './notifications';
import { getUserRef } from './people';
import { createStoredPicture, drawInitials } from './pictures';

/**
 * The text is a template literal, so the line breaks are part of it, including the one at the
 * start, and indenting the lines would add spaces to the text.
 */
const privacy = `
We keep what you tell us about yourself, and what you book, order and write, to run the locations that you use.

Other members see what you allow them to see. You choose that in the app, under Privacy and Security.

You can delete your account in the app at any time. Invoices are kept for as long as the law requires.`;

const terms = `
Be kind to the people and the things around you. Leave rooms as you would like to find them.

Bookings are yours once they are confirmed, and can be canceled according to the location's refund policy.

This is a sample network: nothing that you buy here costs anything.`;

/** Creates a network with sample data. All dates are relative to today. */
export function createSampleData(): Data {
  // Created before `data`, because `addPicture` already writes to it while the network and the
  // areas are being built. The same map then becomes `data.files`.
  const files: Data['files'] = new Map();
  // Accepts a drawing as a string or a picture that is ready to store. `userRef` is undefined for
  // pictures that are added without an owner, such as the logo.
  const addPicture: AddPicture = (key, picture, userRef) => {
    files.set(key, { ...(typeof picture === 'string' ? createStoredPicture(picture) : picture), userRef });
    return createFileUrl(key);
  };
  // Every export of the areas' data module is called as a creator, so that module must export
  // nothing else. If two creators return the same key, the later one replaces the list of the
  // earlier one.
  const data: Data = Object.assign(
    {
      network: {
        id: 'network-1',
        userRef: getUserRef('anna'),
        title: 'Harbor Workspaces',
        description: 'Places to work by the water.',
        domain: originPlaceholder,
        subdomain: 'harbor',
        logoUrl: addPicture('logo', drawInitials('HW', 0)),
        chatsEnabled: true,
        privacy,
        terms,
      },
      minimumVersionCode: 1,
      gatewayPayments: new Map(),
      files,
      mails: [],
      pushes: [],
      sessions: [],
      codes: [],
      tokens: [],
      uploads: [],
    },
    ...Object.values(areaData).map((createData) => createData(addPicture)),
  );
  for (const subscriber of [...data.companies, ...data.memberships]) updateUpcomingPeriod(data, subscriber);
  // A bill that isn't finalized gets neither texts nor a payment. A finalized one gets its texts,
  // and if it has a transaction, its payment is recorded with the finalization date.
  for (const bill of data.bills) {
    if (!bill.finalizeDate) continue;
    storeInvoiceTexts(data, bill);
    if (bill.transaction) recordInvoicePayment({ data }, bill, bill.finalizeDate);
  }
  recordSamplePayments(data);
  // Comes last, so that it receives the data with all payments recorded.
  data.notifications = createNotifications(data);
  return data;
}

/** Adds the payments for bookings, tickets and orders to the payment histories, with refunds of cancelled ones. */
function recordSamplePayments(data: Data) {
  // Brings four kinds of purchases into one shape. Bookings name their user in `userRefOwner`,
  // while tickets and orders already have `userRef`. The list is ordered by kind, not by date.
  const purchases = [
    ...data.roomBookings.map((booking) => ({
      ...booking,
      goods: 'RoomBooking' as const,
      userRef: booking.userRefOwner,
    })),
    ...data.deskBookings.map((booking) => ({
      ...booking,
      goods: 'DeskBooking' as const,
      userRef: booking.userRefOwner,
    })),
    ...data.eventUsers.map((ticket) => ({ ...ticket, goods: 'Event' as const })),
    ...data.orders.map((order) => ({ ...order, goods: 'Service' as const })),
  ];
  for (const { id, createDate, deleteDate, goods, organizationRef, paymentType, transaction, userRef } of purchases) {
    // Without a transaction nothing was paid, so there is nothing to record or refund.
    if (!transaction) continue;
    const payment = {
      goods,
      itemRef: id,
      organizationRef,
      paymentType: paymentType ?? '',
      userRef,
      createdByRef: userRef,
    };
    recordPayment(data, { ...payment, transaction, date: createDate });
    if (!deleteDate) continue;
    const { credits, dayPasses, money } = transaction;
    // Negates each amount that was paid and leaves the others undefined. A payment of 4 credits
    // becomes -4 credits; money also keeps its other fields. The original money is passed on as
    // `refunded`.
    const refund = {
      credits: credits && { amount: -credits.amount },
      dayPasses: dayPasses && { amount: -dayPasses.amount },
      money: money && { ...money, amount: -money.amount },
    };
    recordPayment(data, { ...payment, transaction: refund, refunded: money, date: deleteDate });
  }
}
