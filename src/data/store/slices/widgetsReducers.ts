import { WIDGET_ITEM_TYPE_EVENT_USER, type WidgetItem } from '@/data/records/widgetItem';
import { FETCH_EVENT_USER_DELETE_SUCCESS } from '../actions/events';
import { FETCH_WIDGET_ITEMS_GET_SUCCESS } from '../actions/widgets';
import { defineSlice } from '../defineSlice';
import { filterItems, replaceItems } from '../lists';

/** Items of the carousel on the home page. */
export const widgetsReducers = defineSlice<{ items: WidgetItem[] }>({
  name: 'widgetsReducers',
  initial: { items: [] },
  on: (on) => {
    on(FETCH_WIDGET_ITEMS_GET_SUCCESS, ({ items }, { payload }) => ({
      items: replaceItems(items, payload.items),
    }));
    on(FETCH_EVENT_USER_DELETE_SUCCESS, ({ items }, { meta }) => ({
      items: filterItems(
        items,
        (item) => item.type !== WIDGET_ITEM_TYPE_EVENT_USER || item.eventTicket?.id !== meta.eventUserId,
      ),
    }));
  },
});
