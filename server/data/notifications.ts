import { EVENT_ROLE_TYPE_ATTENDEE } from '@/data/records/eventUser';
import { type Membership, USER_COMPANY_MANAGER } from '@/data/records/membership';
import * as types from '@/data/records/notification';
import type { Room } from '@/data/records/room';
import { getAmountDue } from '../areas/invoices/payments';
import { sortByDate } from '../history';
import { type NotificationDetails, pickNotificationDetails } from '../notifications';
import type { Data } from './data';
import { getUserRef } from './people';
import { minutesFromNow } from './sampleDates';

type Notification = Data['notifications'][number];

const organizationRef = 'harbor-pier';
const DAY = 24 * 60;
const MAX_PER_TYPE = 6;

/**
 * Creates the notifications that the administrator of Harbor Pier would have got for the sample records, latest first.
 */
export function createNotifications(data: Data): Notification[] {
  const anna = getUserRef('anna');
  const notifications: Notification[] = [];

  const notify = <Type extends types.NotificationType>(
    type: Type,
    createDate: string | null | undefined,
    userRef: string | undefined,
    details: NotificationDetails<Type>,
  ) => {
    if (!createDate || Date.parse(createDate) > Date.now() || userRef === anna) return;
    const id = `notification-${notifications.length + 1}`;
    const notification = { id, type, createDate, organizationRef, userRef, recipients: [anna] };
    notifications.push({ ...notification, details: pickNotificationDetails(details) });
  };
  const listHere = <R extends { organizationRef?: string }>(records: R[]) =>
    records.filter((record) => record.organizationRef === organizationRef);
  const find = <R extends { id: unknown }>(records: R[], id: unknown) =>
    records.find((record) => String(record.id) === String(id)) as R;

  for (const roomBooking of listHere(data.roomBookings)) {
    const { createDate, deleteDate, roomRef, userRefOwner } = roomBooking;
    const details = { room: find(data.rooms, roomRef), roomBooking };
    notify(types.NOTIFICATION_TYPE_ROOM_BOOKING_CREATED, createDate, userRefOwner, details);
    notify(types.NOTIFICATION_TYPE_ROOM_BOOKING_DELETED, deleteDate, userRefOwner, details);
  }
  for (const deskBooking of listHere(data.deskBookings)) {
    const { createDate, deleteDate, deskRef, userRefOwner } = deskBooking;
    const details = { desk: find(data.desks, deskRef), deskBooking };
    notify(types.NOTIFICATION_TYPE_DESK_BOOKING_CREATED, createDate, userRefOwner, details);
    notify(types.NOTIFICATION_TYPE_DESK_BOOKING_DELETED, deleteDate, userRefOwner, details);
  }
  for (const eventTicket of listHere(data.eventUsers).filter(({ role }) => role === EVENT_ROLE_TYPE_ATTENDEE)) {
    const { createDate, deleteDate, eventRef, userRef } = eventTicket;
    const details = { event: find(data.events, eventRef), eventTicket };
    notify(types.NOTIFICATION_TYPE_EVENT_TICKET_CREATED, createDate, userRef, details);
    notify(types.NOTIFICATION_TYPE_EVENT_TICKET_DELETED, deleteDate, userRef, details);
  }
  for (const order of listHere(data.orders)) {
    const product = find(data.products, order.serviceRef);
    const productOption = find(product.options, order.serviceOptionRef);
    notify(types.NOTIFICATION_TYPE_ORDER_CREATED, order.createDate, order.userRef, { order, product, productOption });
  }
  for (const application of listHere(data.benefitApplications)) {
    const benefit = find(data.benefits, application.benefitRef);
    notify(types.NOTIFICATION_TYPE_APPLICATION_CREATED, application.createDate, application.userRef, {
      application,
      benefit,
    });
  }
  for (const transaction of listHere(data.transactionsCredits))
    if (transaction.type === 'TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION')
      notify(types.NOTIFICATION_TYPE_CREDIT_OPTION_PURCHASED, transaction.date, transaction.createdByRef, {
        creditOption: transaction,
        transaction,
      });

  const findManager = (companyRef: unknown) =>
    data.memberships.find((each) => each.companyRef === companyRef && each.companyPermission === USER_COMPANY_MANAGER);
  for (const bill of listHere(data.bills)) {
    const { autoChargeFailed, companyRef, finalizeDate, id, membershipRef, transaction } = bill;
    const { userRef } = (companyRef ? findManager(companyRef) : find(data.memberships, membershipRef)) ?? {};
    const details = { invoice: { id, companyRef, userRef, ...getAmountDue(bill) } };
    if (transaction?.money?.status === 'APPROVED')
      notify(types.NOTIFICATION_TYPE_INVOICE_PAYMENT_SUCCEEDED, finalizeDate, userRef, details);
    if (autoChargeFailed) notify(types.NOTIFICATION_TYPE_INVOICE_PAYMENT_FAILED, finalizeDate, userRef, details);
  }
  for (const company of listHere(data.companies)) {
    const { id, planDateStart, planTitle: title } = company;
    const details = { company, plan: { title: title ?? '' } };
    notify(types.NOTIFICATION_TYPE_COMPANY_PLAN_PURCHASED, planDateStart, findManager(id)?.userRef, details);
  }
  for (const { planDateStart, planTitle: title, userRef } of listHere(data.memberships))
    notify(types.NOTIFICATION_TYPE_MEMBERSHIP_PLAN_PURCHASED, planDateStart, userRef, { plan: { title: title ?? '' } });

  // Notifications about users and integrations, for which there are no sample records.
  const [lighthouse, , compass] = data.rooms as [Room, Room, Room];
  const grace = listHere(data.memberships).find(({ userRef }) => userRef === getUserRef('grace')) as Membership;
  const event = {
    htmlLink: 'https://calendar.google.com/calendar/event?eid=sample',
    startDate: minutesFromNow(-2 * DAY),
    endDate: minutesFromNow(-2 * DAY + 60),
  };
  const company = find(data.companies, 'brightside');
  const removed = { company, membershipRemoved: grace, userRemoved: { id: grace.userRef } };
  const reported = { userReported: { id: getUserRef('oskar') } };
  notify(
    types.NOTIFICATION_TYPE_MEMBERSHIP_REMOVED_FROM_COMPANY,
    minutesFromNow(-4 * DAY),
    getUserRef('daniel'),
    removed,
  );
  notify(types.NOTIFICATION_TYPE_USER_REPORTED, minutesFromNow(-3 * DAY), getUserRef('elif'), reported);
  const notifyOfIntegration = <Type extends types.NotificationType>(
    type: Type,
    days: number,
    details: NotificationDetails<Type>,
  ) => notify(type, minutesFromNow(-days * DAY), undefined, details);
  notifyOfIntegration(types.NOTIFICATION_TYPE_GCAL_EVENT_SYNC_FAILED, 2, { event, room: compass });
  notifyOfIntegration(types.NOTIFICATION_TYPE_MAILCHIMP_DISCONNECTED, 8, { error: { message: 'API key invalid' } });
  notifyOfIntegration(types.NOTIFICATION_TYPE_ROOM_GCAL_DISCONNECTED, 9, { room: lighthouse });
  notifyOfIntegration(types.NOTIFICATION_TYPE_GOOGLE_DISCONNECTED, 9, { error: { message: 'Token expired' } });
  notifyOfIntegration(types.NOTIFICATION_TYPE_GCAL_EVENT_RECURRING_SYNC_FAILED, 12, { event, room: lighthouse });

  const sorted = sortByDate(notifications, ({ createDate }) => createDate);
  return sorted.filter(({ id, type }) =>
    sorted
      .filter((each) => each.type === type)
      .slice(0, MAX_PER_TYPE)
      .some((each) => each.id === id),
  );
}
