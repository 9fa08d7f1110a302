import { useLayoutEffect } from 'react';
import { createSelector } from 'reselect';
import {
  WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED,
  WIDGET_ITEM_TYPE_CNAME_NOT_VALID,
  WIDGET_ITEM_TYPE_DESK_BOOKING,
  WIDGET_ITEM_TYPE_EVENT_USER,
  WIDGET_ITEM_TYPE_INVOICE,
  WIDGET_ITEM_TYPE_ROOM_BOOKING,
  WIDGET_ITEM_TYPE_VISIT,
  type WidgetItem as WidgetItemRecord,
} from '@/data/records/widgetItem';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { getSupportedWidgetItems } from '@/features/locations/rules/getSupportedWidgetItems';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { WidgetCarousel } from './WidgetCarousel';
import { WidgetItemAppleDeveloper } from './WidgetItemAppleDeveloper';
import { WidgetItemBill } from './WidgetItemBill';
import { WidgetItemCname } from './WidgetItemCname';
import { WidgetItemDeskBooking } from './WidgetItemDeskBooking';
import { WidgetItemEventUser } from './WidgetItemEventUser';
import { WidgetItemRoomBooking } from './WidgetItemRoomBooking';
import { WidgetItemVisit } from './WidgetItemVisit';

const selectSupportedWidgetItems = createSelector(
  [(state: RootState) => state.widgetsReducers.items],
  getSupportedWidgetItems,
);

/** Carousel with the user's upcoming bookings and tasks. Hidden if there are none. */
export function Widget() {
  const items = useAppSelector(selectSupportedWidgetItems);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each card that comes or goes moves the page.
  useLayoutEffect(animateEaseInEaseOutIOS, [items.length]);

  if (items.length === 0) return null;
  // The key resets the carousel to the first card when the number of cards changes.
  return <WidgetCarousel key={items.length} items={items} renderItem={renderItem} />;
}

function renderItem(item: WidgetItemRecord) {
  switch (item.type) {
    case WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED:
      return <WidgetItemAppleDeveloper message={item.message} />;
    case WIDGET_ITEM_TYPE_CNAME_NOT_VALID:
      return <WidgetItemCname />;
    case WIDGET_ITEM_TYPE_DESK_BOOKING:
      return <WidgetItemDeskBooking deskBooking={item.deskBooking} />;
    case WIDGET_ITEM_TYPE_EVENT_USER:
      return <WidgetItemEventUser eventTicket={item.eventTicket} />;
    case WIDGET_ITEM_TYPE_INVOICE:
      return <WidgetItemBill invoice={item.invoice} />;
    case WIDGET_ITEM_TYPE_ROOM_BOOKING:
      return <WidgetItemRoomBooking roomBooking={item.roomBooking} />;
    case WIDGET_ITEM_TYPE_VISIT:
      return <WidgetItemVisit visit={item.visit} />;
  }
}
