import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { EventUser } from '@/data/records/eventUser';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { FETCH_EVENT_USER_CREATE_SUCCESS } from '@/data/store/actions/events';
import type { ShownPrice } from '@/features/payments/rules/orderPayment';

interface NewTicket {
  eventUser: Pick<EventUser, 'eventRef' | 'role' | 'paymentType'>;
  organizationId: string;
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  price: ShownPrice;
  seen: object;
  unconfirmedRequest: UnconfirmedRequest;
}

/** Takes a ticket. For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchEventUserCreate = createApiThunk({
  request: ({ unconfirmedRequest, ...ticket }: NewTicket) =>
    postIdempotent('/event_users/v1.0', ticket, unconfirmedRequest),
  success: FETCH_EVENT_USER_CREATE_SUCCESS,
});
