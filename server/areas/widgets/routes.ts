import type { Bill } from '@/data/records/bill';
import {
  WIDGET_ITEM_TYPE_DESK_BOOKING,
  WIDGET_ITEM_TYPE_EVENT_USER,
  WIDGET_ITEM_TYPE_INVOICE,
  WIDGET_ITEM_TYPE_ROOM_BOOKING,
  WIDGET_ITEM_TYPE_VISIT,
  type WidgetItem,
} from '@/data/records/widgetItem';
import { isBillPayable } from '@/features/invoices/rules/billStates';
import type { AddAreaRoutes, Call } from '../../api';
import { isDayOver, isUpcoming } from '../../history';
import { serializeDeskBooking } from '../deskBookings/serialize';
import { serializeEventUser } from '../eventUsers/serialize';
import { isPayer, serializeBill } from '../invoices/serialize';
import { isAttendee, serializeRoomBooking } from '../roomBookings/serialize';
import { serializeVisit } from '../visitors/serialize';

const VISIT_DISPLAY_DURATION = 12 * 60 * 60_000;

/** The viewer's most important items: notices, unpaid invoices, then upcoming bookings, events and visits by date. */
export const addRoutes: AddAreaRoutes = ({ get }) => {
  get('/widgets/v1.0', (call) => ({
    items: [
      ...(call.data.network.userRef === call.viewer.userRef ? call.data.notices : []),
      ...listInvoices(call),
      ...listAgendaItems(call),
    ],
  }));
};

const listInvoices = (call: Call): WidgetItem[] =>
  call.data.bills
    .filter((bill) => isBillPayable(bill) && isPayer(call, bill))
    .map((bill) => ({ type: WIDGET_ITEM_TYPE_INVOICE, invoice: serializeBill(call, bill) as Bill }));

function listAgendaItems(call: Call): WidgetItem[] {
  const { data, viewer } = call;
  const plans: { date: string; item: WidgetItem }[] = [];

  for (const booking of data.roomBookings)
    if (
      (booking.userRefOwner === viewer.userRef || isAttendee(call, booking)) &&
      !booking.deleteDate &&
      isUpcoming(booking.dateEnd)
    )
      plans.push({
        date: booking.dateStart,
        item: { type: WIDGET_ITEM_TYPE_ROOM_BOOKING, roomBooking: serializeRoomBooking(call, booking) },
      });

  for (const booking of data.deskBookings)
    if (booking.userRefOwner === viewer.userRef && !booking.deleteDate && isUpcoming(booking.endDate))
      plans.push({
        date: booking.startDate,
        item: { type: WIDGET_ITEM_TYPE_DESK_BOOKING, deskBooking: serializeDeskBooking(call, booking) },
      });

  for (const ticket of data.eventUsers) {
    const event = data.events.find(({ id }) => id === ticket.eventRef);
    if (
      event &&
      !event.cancelDate &&
      ticket.userRef === viewer.userRef &&
      !ticket.deleteDate &&
      isUpcoming(event.endDate)
    )
      plans.push({
        date: event.startDate,
        item: { type: WIDGET_ITEM_TYPE_EVENT_USER, eventTicket: serializeEventUser(call, ticket) },
      });
  }

  for (const visit of data.visits)
    if (
      (visit.userRefHost === viewer.userRef || visit.userRefVisitor === viewer.userRef) &&
      !visit.checkOutDate &&
      isUpcoming(visit.date, VISIT_DISPLAY_DURATION) &&
      // Visitors who haven't come are no longer expected after midnight.
      (visit.checkInDate || !isDayOver(call, visit.organizationRef, visit.date))
    )
      plans.push({ date: visit.date, item: { type: WIDGET_ITEM_TYPE_VISIT, visit: serializeVisit(call, visit) } });

  return plans.sort((left, right) => Date.parse(left.date) - Date.parse(right.date)).map(({ item }) => item);
}
