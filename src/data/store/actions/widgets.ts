import type { WidgetItem } from '@/data/records/widgetItem';
import { defineAnswer } from '../defineAction';

export const FETCH_WIDGET_ITEMS_GET_SUCCESS = defineAnswer<{ items: WidgetItem[] }>('FETCH_WIDGET_ITEMS_GET_SUCCESS');
