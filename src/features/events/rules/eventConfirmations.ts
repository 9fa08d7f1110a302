import type { IntlShape } from 'react-intl';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import { join } from '@/data/texts/texts';
import { isEventNow, isEventPast } from './eventState';
import { isPaidEventTicket } from './eventTickets';

export interface EventWithPeople {
  event: Event;
  eventUsers?: EventUser[];
}

/** Returns the confirmation text for cancelling an event, which also explains refunds. */
export const getEventCancellationText = (intl: IntlShape, { eventUsers = [] }: EventWithPeople): string =>
  join([
    intl.formatMessage({ defaultMessage: 'Are you sure you want to cancel the event? This action is irreversible.' }),
    eventUsers.some(isPaidEventTicket) &&
      intl.formatMessage({
        defaultMessage: 'Attendees who paid may be eligible for a refund once their tickets are canceled.',
      }),
  ]);

/** Returns the confirmation text for deleting an event, which also explains refunds. */
export const getEventDeletionText = (intl: IntlShape, { event, eventUsers = [] }: EventWithPeople, now: number) =>
  join([
    intl.formatMessage({
      id: 'alert-confirmation-organization-event-delete-text',
      defaultMessage: 'Are you sure you want to delete this event? This action is irreversible.',
    }),
    eventUsers.some(isPaidEventTicket) && getTicketsNote(intl, event, now),
  ]);

function getTicketsNote(intl: IntlShape, event: Event, now: number): string | undefined {
  // Attendees of a past event keep their tickets.
  if (!event.cancelDate && isEventPast(event, now)) return undefined;
  return !event.cancelDate && isEventNow(event, now)
    ? intl.formatMessage({ defaultMessage: 'All tickets will be canceled without refunds.' })
    : intl.formatMessage({
        defaultMessage: 'All tickets will be canceled. Attendees who paid may be eligible for a refund.',
      });
}
