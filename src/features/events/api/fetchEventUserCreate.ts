import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { EventUser } from '@/data/records/eventUser';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { FETCH_EVENT_USER_CREATE_SUCCESS } from '@/data/store/actions/events';
import type { ShownPrice } from '@/features/payments/rules/paymentDetails';

interface NewEventTicket {
  eventUser: Pick<EventUser, 'eventRef' | 'role' | 'paymentType'>;
  organizationId: string;
  /** Id of a saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  price: ShownPrice;
  seen: object;
  unconfirmedRequest: UnconfirmedRequest;
}

/** Creates a ticket. To pay at a gateway, the payer continues with the `paymentRequest` in the response. */
export const fetchEventUserCreate = createApiThunk({
  request: ({ unconfirmedRequest, ...ticket }: NewEventTicket) =>
    postIdempotent('/event_users/v1.0', ticket, unconfirmedRequest),
  success: FETCH_EVENT_USER_CREATE_SUCCESS,
});
