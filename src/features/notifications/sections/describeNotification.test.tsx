import { createIntl } from 'react-intl';
import type { Notification } from '@/data/records/notification';
import { describeNotification } from './describeNotification';

const tools = { intl: createIntl({ locale: 'en' }), navigation: { navigate: jest.fn() }, now: 0 };
const organization = { id: 'pier', title: 'Pier', timezoneId: 'UTC' };
const company = { id: 'c', title: 'Brightside', organizationRef: 'pier' };
const invoice = { id: 'i', amount: 12.5, currencyCode: 'EUR' };
const order = { type: 'orderCreated', order: { id: 'o' }, product: { title: 'Lunch' } };
const unbooked = { type: 'gcalEventSyncFailed', room: { title: 'Compass' } };
const day = { startDate: '1970-01-05T00:00Z', endDate: '1970-01-07T00:00Z' };
const failed = 'failed to create a booking in Compass because another one exists';

test.each([
  [{ type: 'companyPlanPurchased', plan: { title: 'Team' }, company }, 'subscribed to Team', '/companies/c'],
  [{ type: 'companyPlanPurchased', plan: { title: 'Team' } }, 'subscribed to Team', undefined],
  [
    { type: 'invoicePaymentFailed', invoice: { ...invoice, userRef: 'u' } },
    'failed to pay €12.50 for an invoice',
    '/i',
  ],
  [{ type: 'invoicePaymentFailed', invoice }, undefined, undefined],
  [order, 'purchased Lunch', undefined],
  [{ ...order, productOption: { title: 'Soup' } }, 'purchased Lunch (Soup)', undefined],
  [{ ...unbooked, event: day }, `${failed} (Jan 5 – Jan 6)`, undefined],
  [{ ...unbooked, event: { ...day, endDate: '1970-01-05T12:00Z' } }, `${failed} at Jan 5, 00:00 – 12:00`, undefined],
  [{ type: 'toString' }, undefined, undefined],
])('returns the text and link of %j', (notification, text, linkEnd) => {
  const description = describeNotification({ organization, ...notification } as unknown as Notification, tools);
  expect(description?.text).toBe(text);
  expect(description?.href?.slice(-(linkEnd?.length ?? 0))).toBe(linkEnd);
});
