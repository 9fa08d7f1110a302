import { createIntl } from 'react-intl';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import { getEventCancellationText, getEventDeletionText } from './eventConfirmations';

const intl = createIntl({ locale: 'en' });
const paid = [{ paymentType: 'PAYMENT_TYPE_FREE' }, { paymentType: 'PAYMENT_TYPE_STRIPE' }] as EventUser[];
const free = paid.slice(0, 1);

test.each([
  ['has not started', '11:59', {}, paid, /may be eligible for a refund/],
  ['is taking place', '12:30', {}, paid, /canceled without refunds/],
  ['is over', '13:01', {}, paid, /irreversible\.$/],
  ['was cancelled', '13:01', { cancelDate: '2026-03-01T10:00Z' }, paid, /may be eligible for a refund/],
  ['is free', '11:59', {}, free, /irreversible\.$/],
])('explains whether payments are refunded when deleting an event that %s', (_, time, fields, eventUsers, text) => {
  const event = { startDate: '2026-03-02T12:00Z', endDate: '2026-03-02T13:00Z', ...fields } as Event;
  expect(getEventDeletionText(intl, { event, eventUsers }, Date.parse(`2026-03-02T${time}Z`))).toMatch(text);
  const isRefunded = getEventCancellationText(intl, { event, eventUsers }).includes('once their tickets are canceled');
  expect(isRefunded).toBe(eventUsers === paid);
});
