import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE, type EventUser } from '@/data/records/eventUser';
import { useAppDispatch } from '@/data/store/hooks';
import type { PurchaseDefinition } from '@/features/payments/checkout/purchaseDefinition';
import type { ShownGoods } from '@/features/payments/checkout/useGoodsForSale';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { fetchEventUserCreate } from '../api/fetchEventUserCreate';
import { findEventTicket, type RequestedEventTicket } from '../api/findEventTicket';
import { useDeleteEventTicket, useRefetchEventTicket } from './eventTicketHooks';

export const createEventTicketPurchaseDefinition = ({
  id,
  title,
}: Event): PurchaseDefinition<EventUser, RequestedEventTicket> => ({
  subject: `/event_users/${id}`,
  find: findEventTicket,
  describe: () => title,
});

export function useEventTicketPurchase(event: Event, goods: ShownGoods, quote: Quote): Purchase<EventUser> {
  const { id: eventId } = event;
  const dispatch = useAppDispatch();
  const { organization, userRef = '' } = useOrganizationContext();

  return usePurchase({
    definition: createEventTicketPurchaseDefinition(event),
    goods,
    quote,
    order: { eventRef: eventId, role: EVENT_ROLE_TYPE_ATTENDEE, userRef } as const,
    create: async ({ userRef: _, ...order }, { paymentMethodId, paymentType, price, seen }, unconfirmedRequest) => {
      const eventUser = { ...order, paymentType };
      const ticket = { eventUser, organizationId: organization.id, paymentMethodId, price, seen, unconfirmedRequest };
      const { payload } = await dispatch(fetchEventUserCreate(ticket));
      return { item: payload.eventUser, paymentRequest: payload.paymentRequest };
    },
    refetch: useRefetchEventTicket(),
    cancel: useDeleteEventTicket(),
  });
}
