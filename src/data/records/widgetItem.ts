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

/** Returns the id of an item's record. Undefined if this version of the app doesn't support the item. */
export function getWidgetRecordId(item: WidgetItem): string | undefined {
  switch (item.type) {
    case WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED:
      return item.message;
    case WIDGET_ITEM_TYPE_CNAME_NOT_VALID:
      return '';
    case WIDGET_ITEM_TYPE_DESK_BOOKING:
      return item.deskBooking?.id;
    case WIDGET_ITEM_TYPE_EVENT_USER:
      return item.eventTicket?.id;
    case WIDGET_ITEM_TYPE_INVOICE:
      return item.invoice?.id;
    case WIDGET_ITEM_TYPE_ROOM_BOOKING:
      return item.roomBooking?.id;
    case WIDGET_ITEM_TYPE_VISIT:
      return item.visit?.id;
    default:
      return undefined;
  }
}
