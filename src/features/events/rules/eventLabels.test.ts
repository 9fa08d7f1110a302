import { createIntl } from 'react-intl';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import type { Organization } from '@/data/records/organization';
import { getBadgeLabel, getEventBuyButtonLabel, getJoinButtonLabel } from './eventLabels';

const intl = createIntl({ locale: 'en' });
const now = Date.UTC(2026, 5, 10, 12);
const coming = { startDate: '2026-06-11T18:00:00.000Z', endDate: '2026-06-11T20:00:00.000Z' };
const past = { startDate: '2026-06-09T18:00:00.000Z', endDate: '2026-06-09T20:00:00.000Z' };
const places = (attendeesCount: number) => ({ hasLimitedAttendees: true, maxAttendees: 10, attendeesCount });
const cancelled = { cancelDate: '2026-06-01T12:00:00.000Z' };

test.each<[string, Partial<Event>, string | undefined, string | undefined, string]>([
  ['with unlimited tickets', { ...places(99), hasLimitedAttendees: false }, undefined, undefined, 'Join'],
  ['with three tickets left', places(7), undefined, undefined, 'Join'],
  ['with two tickets left', places(8), 'Last Chance', 'Last Chance', 'Join'],
  ['that is sold out', places(10), 'Sold Out', 'Sold Out', 'Sold Out'],
  ['that is sold out, but joined by the viewer', { ...places(10), isJoined: true }, undefined, 'Sold Out', 'Sold Out'],
  ['that is over', { ...places(9), ...past }, undefined, undefined, 'Event Passed'],
  ['that was sold out, and is over', { ...places(10), ...past }, 'Sold Out', 'Sold Out', 'Event Passed'],
  ['that was joined, and then cancelled', { ...cancelled, isJoined: true }, 'Canceled', 'Canceled', 'Event Canceled'],
])('returns the badge and the button label of an event %s', (_, details, badge, badgeForAdmins, button) => {
  const event = { ...coming, ...details } as Event;
  expect(getBadgeLabel({ event, intl, isAdmin: false, now })).toBe(badge);
  expect(getBadgeLabel({ event, intl, isAdmin: true, now })).toBe(badgeForAdmins);

  const viewed = { event, intl, isPaymentOpen: false, now };
  const eventUserCurrent = { id: 'ticket' } as EventUser;
  expect(getJoinButtonLabel({ ...viewed, eventUserCurrent: undefined })).toBe(button);
  expect(getJoinButtonLabel({ ...viewed, eventUserCurrent })).toBe('View Ticket');
  expect(getJoinButtonLabel({ ...viewed, eventUserCurrent, isPaymentOpen: true })).toBe('Complete Payment');
});

test.each([
  [undefined, 'Join'],
  ['PAYMENT_TYPE_FREE', 'Join for free'],
  ['PAYMENT_TYPE_USER_BILL', 'Join for €14.28'],
])('with the payment type %s, the join button has the label "%s"', (type, label) => {
  const organization = { currencyCode: 'EUR' } as Organization;
  const price = { currencyCode: 'EUR', creditsAmount: 4, moneyAmount: 12, moneyGrossAmount: 14.28 };
  expect(getEventBuyButtonLabel({ intl, organization, paymentMethod: type ? { type } : undefined, price })).toBe(label);
});
