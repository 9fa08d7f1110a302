import { usePlace } from '@/data/hooks/place';
import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE, type EventUser } from '@/data/records/eventUser';
import { useAppDispatch } from '@/data/store/hooks';
import type { Orders } from '@/features/payments/checkout/orders';
import type { SeenGoods } from '@/features/payments/checkout/useGoods';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { fetchEventUserCreate } from '../api/fetchEventUserCreate';
import { fetchEventUserDelete } from '../api/fetchEventUserDelete';
import { findTicket, type SentTicket } from '../api/findTicket';
import { useTicketRead } from './useTicket';

export const getTicketOrders = ({ id, title }: Event): Orders<EventUser, SentTicket> => ({
  subject: `/event_users/${id}`,
  find: findTicket,
  describe: () => title,
});

/** Takes a ticket for an event and pays for it. */
export function useTicketPurchase(event: Event, goods: SeenGoods, quote: Quote): Purchase<EventUser> {
  const { id: eventId } = event;
  const dispatch = useAppDispatch();
  const { organization, userRef = '' } = usePlace();

  return usePurchase({
    orders: getTicketOrders(event),
    goods,
    quote,
    order: { eventRef: eventId, role: EVENT_ROLE_TYPE_ATTENDEE, userRef } as const,
    create: async ({ userRef: _, ...order }, { paymentMethodId, paymentType, price, seen }, intention) => {
      const eventUser = { ...order, paymentType };
      const ticket = { eventUser, organizationId: organization.id, paymentMethodId, price, seen, intention };
      const { payload } = await dispatch(fetchEventUserCreate(ticket));
      return { item: payload.eventUser, paymentRequest: payload.paymentRequest };
    },
    read: useTicketRead(),
    cancel: ({ id }) => dispatch(fetchEventUserDelete({ eventUserId: id })),
  });
}
