import { getWidgetRecordId, type WidgetItem } from '@/data/records/widgetItem';

export interface SupportedWidgetItem {
  key: string;
  item: WidgetItem;
}

/** Returns the items that this version of the app supports, in the server's order and without duplicates. */
export function getSupportedWidgetItems(items: WidgetItem[] = []): SupportedWidgetItem[] {
  const shown = new Map<string, WidgetItem>();
  for (const item of items) {
    const id = getWidgetRecordId(item);
    if (id !== undefined) shown.set(`${item.type} ${id}`, item);
  }
  return Array.from(shown, ([key, item]) => ({ key, item }));
}
