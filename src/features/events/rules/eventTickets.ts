import { EVENT_ROLE_TYPE_ATTENDEE, type EventUser } from '@/data/records/eventUser';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';

/** Whether a ticket wasn't free, so that cancelling it may cause a refund. */
export const isPaidEventTicket = ({ paymentType = PAYMENT_TYPE_FREE }: Pick<EventUser, 'paymentType'>) =>
  paymentType !== PAYMENT_TYPE_FREE;

/** Whether a user has a ticket. Hosts only have one if they bought it before they became hosts. */
export const hasEventTicket = (eventUser: EventUser) =>
  eventUser.role === EVENT_ROLE_TYPE_ATTENDEE || isPaidEventTicket(eventUser);
