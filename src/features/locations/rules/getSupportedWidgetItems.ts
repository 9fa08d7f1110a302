import { getWidgetRecord, WIDGET_ITEM_TYPE_INVOICE, type WidgetItem } from '@/data/records/widgetItem';

export interface SupportedWidgetItem {
  key: string;
  item: WidgetItem;
}

/**
 * Returns the items that this version of the app supports, in the server's order and without duplicates. Omits invoices
 * whose payment has started.
 */
export function getSupportedWidgetItems(items: WidgetItem[] = []): SupportedWidgetItem[] {
  const shown = new Map<string, WidgetItem>();
  for (const item of items) {
    const { id } = getWidgetRecord(item);
    const isPaid = item.type === WIDGET_ITEM_TYPE_INVOICE && item.invoice?.transaction;
    if (id !== undefined && !isPaid) shown.set(`${item.type} ${id}`, item);
  }
  return Array.from(shown, ([key, item]) => ({ key, item }));
}
