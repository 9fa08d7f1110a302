import { usePlace } from '@/data/hooks/place';
import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE, type EventUser } from '@/data/records/eventUser';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import { EVENT_USER_DELETE } from '@/data/store/actions/events';
import { useAppDispatch } from '@/data/store/hooks';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import { fetchEventGet } from '../api/fetchEventGet';
import { fetchEventUserCreate } from '../api/fetchEventUserCreate';
import { useEventRefresh, useTicketRead } from './useTicket';

/** Takes a ticket for an event and pays for it. */
export function useTicketPurchase({ id: eventId }: Event, price: PaymentPrice | undefined): Purchase<EventUser> {
  const dispatch = useAppDispatch();
  const { organization, userRef } = usePlace();
  const refreshEvent = useEventRefresh();

  return usePurchase<EventUser>({
    price,
    create: async ({ id: paymentMethodId, type: paymentType }) => {
      const eventUser = { eventRef: eventId, role: EVENT_ROLE_TYPE_ATTENDEE, paymentType } as const;
      const ticket = { eventUser, organizationId: organization.id, paymentMethodId };
      const { payload } = await dispatch(fetchEventUserCreate(ticket)).catch((error) => {
        // Somebody may have had the last place.
        refreshEvent(eventId);
        throw error;
      });
      return { item: payload.eventUser, paymentRequest: payload.paymentRequest };
    },
    find: async () => {
      const { payload } = await dispatch(fetchEventGet({ eventId }));
      return payload.eventUsers?.find((eventUser) => eventUser.userRef === userRef);
    },
    read: useTicketRead(),
    drop: ({ id }) => dispatch(EVENT_USER_DELETE({ eventUserId: id })),
  });
}
