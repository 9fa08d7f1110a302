import type { IntlShape } from 'react-intl';
import { paymentTypeIsCredits } from '@/data/money/paymentTypes';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import type { Organization } from '@/data/records/organization';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import { getQuotedPrice } from '@/features/payments/rules/quotedPrice';
import { eventIsSoldOut, hasFewTicketsLeft, isEventPast } from './eventState';

/** Returns the badge of an event. Members who have already joined only see whether it was cancelled. */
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
  if (isEventPast(event, now) || !hasFewTicketsLeft(event)) return undefined;
  return intl.formatMessage({ defaultMessage: 'Last Chance' });
}

/**
 * Returns the reason why an event can't be joined. Undefined if the viewer already has a ticket, because they may still
 * have to pay for it.
 */
export function getEventClosedReason({ event, intl, now }: { event: Event; intl: IntlShape; now: number }) {
  if (event.isJoined) return undefined;
  if (event.cancelDate) return intl.formatMessage({ defaultMessage: 'Event Canceled' });
  if (isEventPast(event, now)) return intl.formatMessage({ defaultMessage: 'Event Passed' });
  if (eventIsSoldOut(event)) return intl.formatMessage({ defaultMessage: 'Sold Out' });
  return undefined;
}

/**
 * Returns the label of the button on an event's page. The viewer can always open their own ticket, even if the event is
 * over or cancelled.
 */
export function getJoinButtonLabel({
  event,
  eventUserCurrent,
  intl,
  isPaymentOpen,
  now,
}: {
  event: Event;
  /** The viewer's ticket. */
  eventUserCurrent: EventUser | undefined;
  intl: IntlShape;
  /** Whether the ticket hasn't been paid yet. */
  isPaymentOpen: boolean;
  now: number;
}): string {
  if (isPaymentOpen) return intl.formatMessage({ defaultMessage: 'Complete Payment' });
  if (eventUserCurrent) return intl.formatMessage({ defaultMessage: 'View Ticket' });
  return (
    getEventClosedReason({ event: { ...event, isJoined: false }, intl, now }) ??
    intl.formatMessage({ defaultMessage: 'Join' })
  );
}

/** Formats the label of the join button, such as "Join for €12.00". Money prices include the tax. */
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
