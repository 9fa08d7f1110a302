import { isSameId } from '@/data/comparison/ids';
import type { Bill } from '@/data/records/bill';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { EventUser } from '@/data/records/eventUser';
import type { RoomBooking } from '@/data/records/roomBooking';
import {
  getWidgetRecord,
  WIDGET_ITEM_TYPE_DESK_BOOKING,
  WIDGET_ITEM_TYPE_EVENT_USER,
  WIDGET_ITEM_TYPE_INVOICE,
  WIDGET_ITEM_TYPE_ROOM_BOOKING,
  WIDGET_ITEM_TYPE_VISIT,
  type WidgetItem,
} from '@/data/records/widgetItem';
import {
  FETCH_BILL_CANCEL_PAYMENT_SUCCESS,
  FETCH_BILL_ITEMS_GET_SUCCESS,
  FETCH_BILL_PAY_SUCCESS,
} from '../actions/bills';
import {
  DESK_BOOKING_DELETE,
  FETCH_DESK_BOOKING_CREATE_SUCCESS,
  FETCH_DESK_BOOKING_DELETE_SUCCESS,
  FETCH_DESK_BOOKING_GET_SUCCESS,
  FETCH_DESK_BOOKING_UPDATE_SUCCESS,
} from '../actions/deskBookings';
import {
  EVENT_USER_DELETE,
  FETCH_EVENT_USER_CREATE_SUCCESS,
  FETCH_EVENT_USER_DELETE_SUCCESS,
  FETCH_EVENT_USER_GET_SUCCESS,
} from '../actions/events';
import {
  FETCH_ROOM_BOOKING_CREATE_SUCCESS,
  FETCH_ROOM_BOOKING_DELETE_SUCCESS,
  FETCH_ROOM_BOOKING_GET_SUCCESS,
  FETCH_ROOM_BOOKING_UPDATE_SUCCESS,
  ROOM_BOOKING_DELETE,
} from '../actions/roomBookings';
import { FETCH_VISITORS_VISIT_CANCEL_SUCCESS } from '../actions/visitors';
import { FETCH_WIDGET_ITEMS_GET_SUCCESS } from '../actions/widgets';
import { defineSlice, type OnAction } from '../defineSlice';
import { filterItems, replaceItems, updateItems } from '../lists';

/**
 * Items of the carousel on the home page. Undefined until the first response. Purchases and cancellations change them
 * immediately: if a card only appeared or disappeared after the user's return, the buttons below it would move.
 */
export const widgetsReducers = defineSlice<{ items?: WidgetItem[] }>({
  name: 'widgetsReducers',
  initial: {},
  on: (onState) => {
    onState(FETCH_WIDGET_ITEMS_GET_SUCCESS, ({ items = [] }, { payload }) => ({
      items: replaceItems(items, payload.items),
    }));

    const on: OnAction<WidgetItem[], WidgetItem[]> = (definitions, handle) =>
      onState(definitions, ({ items }, action) => items && { items: handle(items, action) });
    on([FETCH_DESK_BOOKING_CREATE_SUCCESS, FETCH_ROOM_BOOKING_CREATE_SUCCESS], (items, { payload }) => {
      const { userCreator, userOwner } = 'roomBooking' in payload ? payload.roomBooking : payload.deskBooking;
      // Administrators can also book for members.
      return userCreator?.id === userOwner?.id ? addItem(items, createItem(payload)) : items;
    });
    on(FETCH_EVENT_USER_CREATE_SUCCESS, (items, { payload }) => addItem(items, createItem(payload)));
    on(
      [
        FETCH_BILL_CANCEL_PAYMENT_SUCCESS,
        FETCH_BILL_ITEMS_GET_SUCCESS,
        FETCH_BILL_PAY_SUCCESS,
        FETCH_DESK_BOOKING_GET_SUCCESS,
        FETCH_DESK_BOOKING_UPDATE_SUCCESS,
        FETCH_EVENT_USER_GET_SUCCESS,
        FETCH_ROOM_BOOKING_GET_SUCCESS,
        FETCH_ROOM_BOOKING_UPDATE_SUCCESS,
      ],
      (items, { payload }) => updateItem(items, createItem(payload)),
    );
    on(FETCH_DESK_BOOKING_DELETE_SUCCESS, (items, { meta }) =>
      removeItem(items, WIDGET_ITEM_TYPE_DESK_BOOKING, meta.deskBookingId),
    );
    on(DESK_BOOKING_DELETE, (items, action) => removeItem(items, WIDGET_ITEM_TYPE_DESK_BOOKING, action.deskBookingId));
    on(FETCH_EVENT_USER_DELETE_SUCCESS, (items, { meta }) =>
      removeItem(items, WIDGET_ITEM_TYPE_EVENT_USER, meta.eventUserId),
    );
    on(EVENT_USER_DELETE, (items, action) => removeItem(items, WIDGET_ITEM_TYPE_EVENT_USER, action.eventUserId));
    on(FETCH_ROOM_BOOKING_DELETE_SUCCESS, (items, { meta }) =>
      removeItem(items, WIDGET_ITEM_TYPE_ROOM_BOOKING, meta.bookingId),
    );
    on(ROOM_BOOKING_DELETE, (items, action) => removeItem(items, WIDGET_ITEM_TYPE_ROOM_BOOKING, action.roomBookingId));
    on(FETCH_VISITORS_VISIT_CANCEL_SUCCESS, (items, { meta }) =>
      removeItem(items, WIDGET_ITEM_TYPE_VISIT, meta.visitId),
    );
  },
});

type RecordResponse =
  { bill: Bill } | { deskBooking: DeskBooking } | { eventUser: EventUser } | { roomBooking: RoomBooking };

function createItem(response: RecordResponse): WidgetItem {
  if ('bill' in response) return { type: WIDGET_ITEM_TYPE_INVOICE, invoice: response.bill };
  if ('deskBooking' in response) return { type: WIDGET_ITEM_TYPE_DESK_BOOKING, deskBooking: response.deskBooking };
  if ('eventUser' in response) return { type: WIDGET_ITEM_TYPE_EVENT_USER, eventTicket: response.eventUser };
  return { type: WIDGET_ITEM_TYPE_ROOM_BOOKING, roomBooking: response.roomBooking };
}

const isOfRecord = (item: WidgetItem, type: WidgetItem['type'], id: string | undefined) =>
  item.type === type && isSameId(getWidgetRecord(item).id, id);

const removeItem = (items: WidgetItem[], type: WidgetItem['type'], id: string | undefined) =>
  filterItems(items, (item) => !isOfRecord(item, type, id));

const updateItem = (items: WidgetItem[], changed: WidgetItem) =>
  updateItems(items, (item) => (isOfRecord(item, changed.type, getWidgetRecord(changed).id) ? changed : item));

/** Adds an item in the server's order: bookings and events are sorted by their start, and come after invoices. */
function addItem(items: WidgetItem[], added: WidgetItem): WidgetItem[] {
  const { id, start = '' } = getWidgetRecord(added);
  const others = removeItem(items, added.type, id);
  const isLater = (item: WidgetItem) => Date.parse(getWidgetRecord(item).start ?? '') > Date.parse(start);
  return [...others.filter((item) => !isLater(item)), added, ...others.filter(isLater)];
}
