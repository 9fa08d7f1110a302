import { EVENT_ROLE_TYPE_ATTENDEE, type EventUser } from '@/data/records/eventUser';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';

/** Whether a ticket has a price that may come back. */
export const isTicketBought = ({ paymentType = PAYMENT_TYPE_FREE }: Pick<EventUser, 'paymentType'>) =>
  paymentType !== PAYMENT_TYPE_FREE;

/** Whether somebody has a ticket. Who was named as a host has none, unless they had bought one before. */
export const hasTicket = (eventUser: EventUser) =>
  eventUser.role === EVENT_ROLE_TYPE_ATTENDEE || isTicketBought(eventUser);
