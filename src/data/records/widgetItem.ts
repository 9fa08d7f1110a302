import type { Bill } from './bill';
import type { DeskBooking } from './deskBooking';
import type { EventUser } from './eventUser';
import type { RoomBooking } from './roomBooking';
import type { Visit } from './visit';

export const WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED = 'WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED';
export const WIDGET_ITEM_TYPE_CNAME_NOT_VALID = 'WIDGET_ITEM_TYPE_CNAME_NOT_VALID';
export const WIDGET_ITEM_TYPE_DESK_BOOKING = 'WIDGET_ITEM_TYPE_DESK_BOOKING';
export const WIDGET_ITEM_TYPE_EVENT_USER = 'WIDGET_ITEM_TYPE_EVENT_USER';
export const WIDGET_ITEM_TYPE_INVOICE = 'WIDGET_ITEM_TYPE_INVOICE';
export const WIDGET_ITEM_TYPE_ROOM_BOOKING = 'WIDGET_ITEM_TYPE_ROOM_BOOKING';
export const WIDGET_ITEM_TYPE_VISIT = 'WIDGET_ITEM_TYPE_VISIT';

/** An item of the carousel on the home page. The server determines the order. */
export type WidgetItem =
  | { type: typeof WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED; message: string }
  | { type: typeof WIDGET_ITEM_TYPE_CNAME_NOT_VALID }
  | { type: typeof WIDGET_ITEM_TYPE_DESK_BOOKING; deskBooking: DeskBooking }
  | { type: typeof WIDGET_ITEM_TYPE_EVENT_USER; eventTicket: EventUser }
  | { type: typeof WIDGET_ITEM_TYPE_INVOICE; invoice: Bill }
  | { type: typeof WIDGET_ITEM_TYPE_ROOM_BOOKING; roomBooking: RoomBooking }
  | { type: typeof WIDGET_ITEM_TYPE_VISIT; visit: Visit };

/**
 * Returns the id of an item's record, and the start of a booking, event or visit. The id is undefined if this version
 * of the app doesn't support the item.
 */
export function getWidgetRecord(item: WidgetItem): { id?: string; start?: string } {
  switch (item.type) {
    case WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED:
      return { id: item.message };
    case WIDGET_ITEM_TYPE_CNAME_NOT_VALID:
      return { id: '' };
    case WIDGET_ITEM_TYPE_DESK_BOOKING:
      return { id: item.deskBooking?.id, start: item.deskBooking?.startDate };
    case WIDGET_ITEM_TYPE_EVENT_USER:
      return { id: item.eventTicket?.id, start: item.eventTicket?.event?.startDate };
    case WIDGET_ITEM_TYPE_INVOICE:
      return { id: item.invoice?.id };
    case WIDGET_ITEM_TYPE_ROOM_BOOKING:
      return { id: item.roomBooking?.id, start: item.roomBooking?.dateStart };
    case WIDGET_ITEM_TYPE_VISIT:
      return { id: item.visit?.id, start: item.visit?.date };
    default:
      return {};
  }
}
