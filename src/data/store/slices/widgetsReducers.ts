import { isSameId } from '@/data/comparison/ids';
import type { Bill } from '@/data/records/bill';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { RoomBooking } from '@/data/records/roomBooking';
import {
  getWidgetRecordId,
  WIDGET_ITEM_TYPE_DESK_BOOKING,
  WIDGET_ITEM_TYPE_EVENT_USER,
  WIDGET_ITEM_TYPE_INVOICE,
  WIDGET_ITEM_TYPE_ROOM_BOOKING,
  WIDGET_ITEM_TYPE_VISIT,
  type WidgetItem,
} from '@/data/records/widgetItem';
import { FETCH_BILL_ITEMS_GET_SUCCESS, FETCH_BILL_PAY_SUCCESS } from '../actions/bills';
import {
  DESK_BOOKING_DELETE,
  FETCH_DESK_BOOKING_CREATE_SUCCESS,
  FETCH_DESK_BOOKING_DELETE_SUCCESS,
} from '../actions/deskBookings';
import { EVENT_USER_DELETE, FETCH_EVENT_USER_CREATE_SUCCESS, FETCH_EVENT_USER_DELETE_SUCCESS } from '../actions/events';
import {
  FETCH_ROOM_BOOKING_CREATE_SUCCESS,
  FETCH_ROOM_BOOKING_DELETE_SUCCESS,
  ROOM_BOOKING_DELETE,
} from '../actions/roomBookings';
import {
  FETCH_VISITORS_REQUEST_APPROVE_SUCCESS,
  FETCH_VISITORS_VISIT_CANCEL_SUCCESS,
  FETCH_VISITORS_VISIT_CREATE_SUCCESS,
} from '../actions/visitors';
import { FETCH_WIDGET_ITEMS_GET_SUCCESS } from '../actions/widgets';
import { defineSlice } from '../defineSlice';
import { filterItems, replaceItems } from '../lists';

interface State {
  /** Undefined until the first response. */
  items?: WidgetItem[];
}

/**
 * Items of the carousel on the home page, which refetches them when the user returns. The buttons below the carousel must
 * not move then, so the first card is added, and cards are removed, before the refetch.
 */
export const widgetsReducers = defineSlice<State>({
  name: 'widgetsReducers',
  initial: {},
  on: (on) => {
    on(FETCH_WIDGET_ITEMS_GET_SUCCESS, ({ items = [] }, { payload }) => ({
      items: replaceItems(items, payload.items),
    }));
    on(FETCH_DESK_BOOKING_CREATE_SUCCESS, (state, { payload: { deskBooking } }) =>
      isOwnBooking(deskBooking) ? addFirstItem(state, { type: WIDGET_ITEM_TYPE_DESK_BOOKING, deskBooking }) : undefined,
    );
    on(FETCH_EVENT_USER_CREATE_SUCCESS, (state, { payload }) =>
      addFirstItem(state, { type: WIDGET_ITEM_TYPE_EVENT_USER, eventTicket: payload.eventUser }),
    );
    on(FETCH_ROOM_BOOKING_CREATE_SUCCESS, (state, { payload: { roomBooking } }) =>
      isOwnBooking(roomBooking) ? addFirstItem(state, { type: WIDGET_ITEM_TYPE_ROOM_BOOKING, roomBooking }) : undefined,
    );
    on([FETCH_VISITORS_REQUEST_APPROVE_SUCCESS, FETCH_VISITORS_VISIT_CREATE_SUCCESS], (state, { payload: { visit } }) =>
      // Members are the hosts of the visits that they approve or register.
      addFirstItem(state, { type: WIDGET_ITEM_TYPE_VISIT, visit }),
    );

    on([FETCH_BILL_ITEMS_GET_SUCCESS, FETCH_BILL_PAY_SUCCESS], (state, { payload: { bill } }) =>
      isPaid(bill) ? removeItem(state, WIDGET_ITEM_TYPE_INVOICE, bill.id) : undefined,
    );
    on(FETCH_DESK_BOOKING_DELETE_SUCCESS, (state, { meta }) =>
      removeItem(state, WIDGET_ITEM_TYPE_DESK_BOOKING, meta.deskBookingId),
    );
    on(DESK_BOOKING_DELETE, (state, action) => removeItem(state, WIDGET_ITEM_TYPE_DESK_BOOKING, action.deskBookingId));
    on(FETCH_EVENT_USER_DELETE_SUCCESS, (state, { meta }) =>
      removeItem(state, WIDGET_ITEM_TYPE_EVENT_USER, meta.eventUserId),
    );
    on(EVENT_USER_DELETE, (state, action) => removeItem(state, WIDGET_ITEM_TYPE_EVENT_USER, action.eventUserId));
    on(FETCH_ROOM_BOOKING_DELETE_SUCCESS, (state, { meta }) =>
      removeItem(state, WIDGET_ITEM_TYPE_ROOM_BOOKING, meta.bookingId),
    );
    on(ROOM_BOOKING_DELETE, (state, action) => removeItem(state, WIDGET_ITEM_TYPE_ROOM_BOOKING, action.roomBookingId));
    on(FETCH_VISITORS_VISIT_CANCEL_SUCCESS, (state, { meta }) =>
      removeItem(state, WIDGET_ITEM_TYPE_VISIT, meta.visitId),
    );
  },
});

/** Whether the user has booked for themselves. Administrators can also book for members. */
const isOwnBooking = (booking?: DeskBooking | RoomBooking) =>
  isSameId(booking?.userOwner?.id, booking?.userCreator?.id);

const addFirstItem = ({ items }: State, item: WidgetItem): State => ({ items: items?.length === 0 ? [item] : items });

/** Whether the payer has paid an invoice. A payment that waits for them at a gateway can still fail. */
const isPaid = ({ transaction }: Pick<Bill, 'transaction'> = {}) =>
  ['APPROVED', 'PROCESSING'].includes(transaction?.money?.status ?? '');

const removeItem = ({ items }: State, type: WidgetItem['type'], id: string | undefined): State => ({
  items: items && filterItems(items, (item) => item.type !== type || !isSameId(getWidgetRecordId(item), id)),
});
