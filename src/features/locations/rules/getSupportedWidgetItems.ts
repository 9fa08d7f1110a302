import {
  WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED,
  WIDGET_ITEM_TYPE_CNAME_NOT_VALID,
  WIDGET_ITEM_TYPE_DESK_BOOKING,
  WIDGET_ITEM_TYPE_EVENT_USER,
  WIDGET_ITEM_TYPE_INVOICE,
  WIDGET_ITEM_TYPE_ROOM_BOOKING,
  WIDGET_ITEM_TYPE_VISIT,
  type WidgetItem,
} from '@/data/records/widgetItem';

export interface SupportedWidgetItem {
  key: string;
  item: WidgetItem;
}

/** Returns the items that this version of the app supports, in the server's order and without duplicates. */
export function getSupportedWidgetItems(items: WidgetItem[]): SupportedWidgetItem[] {
  const shown = new Map<string, WidgetItem>();
  for (const item of items) {
    const id = getId(item);
    if (id !== undefined) shown.set(`${item.type} ${id}`, item);
  }
  return Array.from(shown, ([key, item]) => ({ key, item }));
}

function getId(item: WidgetItem): string | undefined {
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
