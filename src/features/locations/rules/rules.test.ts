import type { Organization } from '@/data/records/organization';
import type { WidgetItem } from '@/data/records/widgetItem';
import { getSupportedWidgetItems } from './getSupportedWidgetItems';
import { getOpeningStatus } from './openingStatus';
import { parseMarkdownGrouped } from './parseMarkdownGrouped';

test('omits unknown and duplicate widgets', () => {
  const items = [
    { type: 'WIDGET_ITEM_TYPE_CNAME_NOT_VALID' },
    { type: 'WIDGET_ITEM_TYPE_OF_TOMORROW' },
    { type: 'WIDGET_ITEM_TYPE_VISIT', visit: { id: '1' } },
    { type: 'WIDGET_ITEM_TYPE_INVOICE', invoice: { id: '1' } },
    { type: 'WIDGET_ITEM_TYPE_CNAME_NOT_VALID' },
  ] as WidgetItem[];
  expect(getSupportedWidgetItems(items).map(({ item }) => item)).toEqual([items[0], items[2], items[3]]);
});

test.each([
  ['2027-05-19T08:59:00+02:00', 'closed'],
  ['2027-05-19T09:00:00+02:00', 'open'],
  // Still the previous day in UTC and on the device.
  ['2027-05-19T00:30:00+02:00', 'closed'],
  ['2027-05-19T18:00:00+02:00', 'closed'],
  ['2027-05-22T12:00:00+02:00', 'closedAllDay'],
  ['2027-12-24T12:00:00+01:00', 'closedAllDay'],
])('at %s, the opening status of the location is "%s"', (date, expected) => {
  const organization = {
    timezoneId: 'Europe/Berlin',
    roomBookingFromTime: '9:0:00',
    roomBookingUntilTime: '18:0:00',
    roomBookingWednesdayEnabled: true,
    roomBookingFridayEnabled: true,
    closedDays: ['12-24'],
  } as Organization;
  expect(getOpeningStatus({ organization, membership: undefined }, Date.parse(date))).toBe(expected);
});

test.each([
  ['before\n\n![a](one)\n\nbetween _two_ ![b](two)![c](three)', ['before', 'one', 'between |', 'two', 'three']],
  ['![a](one)\n\n![b](two)', ['one', 'two']],
  ['', []],
  [undefined, []],
])('splits the text of a guide at its images: %j', (text, expected) => {
  const items = parseMarkdownGrouped(text);
  expect(items.map(({ href, children }) => href ?? children?.map(({ value }) => value).join('|'))).toEqual(expected);
});
