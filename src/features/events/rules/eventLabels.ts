import type { IntlShape } from 'react-intl';
import { paymentTypeIsCredits } from '@/data/money/paymentTypes';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import type { Organization } from '@/data/records/organization';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import { getQuotedPrice } from '@/features/payments/rules/quotedPrice';
import { eventIsSoldOut, hasFewTickets, isEventPast } from './eventState';

/** What the card of an event warns of. Who has joined need not hurry; administrators see it all the same. */
export function getBadgeLabel({
  event,
  intl,
  isAdmin,
  now,
}: {
  event: Event;
  intl: IntlShape;
  isAdmin: boolean;
  now: number;
}): string | undefined {
  if (event.cancelDate) return intl.formatMessage({ id: 'canceled-event', defaultMessage: 'Canceled' });
  if (event.isJoined && !isAdmin) return undefined;
  if (eventIsSoldOut(event)) return intl.formatMessage({ defaultMessage: 'Sold Out' });
  if (isEventPast(event, now) || !hasFewTickets(event)) return undefined;
  return intl.formatMessage({ defaultMessage: 'Last Chance' });
}

/** Why nobody can join an event any more. Who has a ticket already may still have to pay for it. */
export function getEventClosedText({ event, intl, now }: { event: Event; intl: IntlShape; now: number }) {
  if (event.isJoined) return undefined;
  if (event.cancelDate) return intl.formatMessage({ defaultMessage: 'Event Canceled' });
  if (isEventPast(event, now)) return intl.formatMessage({ defaultMessage: 'Event Passed' });
  if (eventIsSoldOut(event)) return intl.formatMessage({ defaultMessage: 'Sold Out' });
  return undefined;
}

/** The button at the foot of an event's page. Tickets open whatever has become of the event. */
export function getJoinButtonLabel({
  event,
  eventUserCurrent,
  intl,
  isPaymentOpen,
  now,
}: {
  event: Event;
  /** The viewer's own ticket. */
  eventUserCurrent: EventUser | undefined;
  intl: IntlShape;
  /** The ticket still waits for its payment. */
  isPaymentOpen: boolean;
  now: number;
}): string {
  if (isPaymentOpen) return intl.formatMessage({ defaultMessage: 'Complete Payment' });
  if (eventUserCurrent) return intl.formatMessage({ defaultMessage: 'View Ticket' });
  return (
    getEventClosedText({ event: { ...event, isJoined: false }, intl, now }) ??
    intl.formatMessage({ defaultMessage: 'Join' })
  );
}

/** "Join for €12.00"; the price as the payer is charged it. */
export function getEventBuyButtonLabel({
  intl,
  organization: { currencyCode },
  ...quote
}: {
  intl: IntlShape;
  organization: Organization;
  paymentMethod?: PaymentMethodOption;
  price?: PaymentPrice;
}): string {
  const type = quote.paymentMethod?.type;
  if (type === PAYMENT_TYPE_FREE) return intl.formatMessage({ defaultMessage: 'Join for free' });
  const price = getQuotedPrice({ currencyCode, intl, quote });
  if (!price) return intl.formatMessage({ defaultMessage: 'Join' });
  return paymentTypeIsCredits(type)
    ? intl.formatMessage({ defaultMessage: 'Join for {balance}' }, { balance: price })
    : intl.formatMessage({ defaultMessage: 'Join for {price}' }, { price });
}
