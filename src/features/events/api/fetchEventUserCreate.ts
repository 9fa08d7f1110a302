import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { EventUser } from '@/data/records/eventUser';
import type { Intention } from '@/data/records/intention';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { FETCH_EVENT_USER_CREATE_SUCCESS } from '@/data/store/actions/events';
import type { SeenPrice } from '@/features/payments/rules/orderPayment';

interface NewTicket {
  eventUser: Pick<EventUser, 'eventRef' | 'role' | 'paymentType'>;
  organizationId: string;
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  price: SeenPrice;
  seen: object;
  intention: Intention;
}

/** Takes a ticket. For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchEventUserCreate = storeCall({
  request: ({ intention, ...ticket }: NewTicket) => postOnce('/event_users/v1.0', ticket, intention),
  success: FETCH_EVENT_USER_CREATE_SUCCESS,
});
