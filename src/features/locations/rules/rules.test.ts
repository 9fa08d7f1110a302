import type { KisiGroup } from '@/data/records/kisiGroup';
import type { WidgetItem } from '@/data/records/widgetItem';
import { getSortedKisiGroups } from './doorAccessGroups';
import { getShownWidgetItems } from './getShownWidgetItems';

test('door-access groups stand by name, the newest of equal ones first', () => {
  const groups = [
    { id: 7, name: 'Staff' },
    { id: 9, name: 'members' },
    { id: 12, name: ' Members ' },
    { id: 1 } as KisiGroup,
  ];
  expect(getSortedKisiGroups(groups).map(({ id }) => id)).toEqual([1, 12, 9, 7]);
});

test('the carousel leaves out what it does not know and what comes twice', () => {
  const items = [
    { type: 'WIDGET_ITEM_TYPE_CNAME_NOT_VALID' },
    { type: 'WIDGET_ITEM_TYPE_OF_TOMORROW' },
    { type: 'WIDGET_ITEM_TYPE_VISIT', visit: { id: '1' } },
    { type: 'WIDGET_ITEM_TYPE_INVOICE', invoice: { id: '1' } },
    { type: 'WIDGET_ITEM_TYPE_CNAME_NOT_VALID' },
  ] as WidgetItem[];
  expect(getShownWidgetItems(items).map(({ item }) => item)).toEqual([items[0], items[2], items[3]]);
});
