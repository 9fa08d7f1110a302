import type { WidgetItem } from '@/data/records/widgetItem';
import { defineResponseAction } from '../defineAction';

export const FETCH_WIDGET_ITEMS_GET_SUCCESS = defineResponseAction<{ items: WidgetItem[] }>(
  'FETCH_WIDGET_ITEMS_GET_SUCCESS',
);
