import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import type { Event } from '@/data/records/event';
import type { Organization } from '@/data/records/organization';
import { useSelectorEventUsers } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { ButtonAddToCalendar } from '@/features/bookings/sections/ButtonAddToCalendar';
import { ButtonPay } from '@/features/payments/checkout/ButtonPay';
import { PurchaseBody } from '@/features/payments/checkout/PurchaseBody';
import { isAwaitingPayment } from '@/features/payments/checkout/purchaseDefinition';
import { useGoodsForSale } from '@/features/payments/checkout/useGoodsForSale';
import { useQuote } from '@/features/payments/checkout/useQuote';
import { isPriceCovered } from '@/features/payments/rules/credits';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchEventGet } from '../api/fetchEventGet';
import { fetchPaymentMethodsEventUsers } from '../api/fetchPaymentMethodsEventUsers';
import { getEventBuyButtonLabel, getEventClosedReason } from '../rules/eventLabels';
import { EventSummary } from '../sections/EventSummary';
import { SectionPayment } from '../sections/SectionPayment';
import { useEventTicketPurchase } from '../sections/useEventTicketPurchase';
import ModalOrganizationEventTicket from './ModalOrganizationEventTicket';

/** Dialog for joining an event and paying for the ticket. */
function ModalOrganizationEventJoin({ route }: ModalProps<{ event: Event; organization: Organization }>) {
  useTrackAmplitudePageOpenEvent('Event Join Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const now = useNow();
  const close = useCloseScreen();
  const {
    unavailableText,
    goods,
    item: event,
  } = useGoodsForSale(
    route.params.event,
    ({ endDate, location, refundThreshold, startDate, title }) => ({
      endDate,
      location,
      refundThreshold,
      startDate,
      title,
    }),
    async () => (await dispatch(fetchEventGet({ eventId: route.params.event.id }))).payload.event,
    (latest) => getEventClosedReason({ event: latest, intl, now }),
  );
  const { organization, userRef } = useOrganizationContext();
  const quote = useQuote(fetchPaymentMethodsEventUsers, { eventId: event.id });
  const purchase = useEventTicketPurchase(event, goods, quote);
  const { paymentMethod, price } = quote;
  const credits = price?.creditsAmount ?? event.creditsPrice;

  const ticket = useSelectorEventUsers(event.id).find((eventUser) => eventUser.userRef === userRef);
  const isBoughtHere = purchase.isPaying || purchase.item !== undefined;
  // The user has left this dialog during the payment, and opened it again before there was a ticket.
  const isBoughtEarlier = ticket !== undefined && !isBoughtHere && !isAwaitingPayment(ticket);
  // Keep showing the ticket after the user has cancelled it, because otherwise its dialog could not close the screen.
  const [shownTicketId, setShownTicketId] = useState<string>();
  if (isBoughtEarlier && !shownTicketId) setShownTicketId(ticket.id);
  if (shownTicketId) return <ModalOrganizationEventTicket route={{ params: { eventTicketId: shownTicketId } }} />;

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Join Event' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PurchaseBody
        purchase={purchase}
        successText={intl.formatMessage({ defaultMessage: "You've successfully joined the event." })}
        successButtons={
          <ButtonAddToCalendar
            entry={{ title: event.title, startDate: event.startDate, endDate: event.endDate }}
            href={getPageLink('/suite/organizations/:organizationId/events/:eventId', {
              organizationId: organization.id,
              eventId: event.id,
            })}
            eventName="Event Add to Calendar Tapped"
          />
        }
        failureTitle={intl.formatMessage({ defaultMessage: 'Join Failed' })}
        button={
          <ButtonPay
            label={unavailableText ?? getEventBuyButtonLabel({ intl, organization, paymentMethod, price })}
            quote={quote}
            purchase={purchase}
            isDisabled={unavailableText !== undefined || (paymentMethod && !isPriceCovered(paymentMethod, { credits }))}
          />
        }
      >
        <EventSummary event={event} timezoneId={organization.timezoneId} />
        <SectionPayment event={event} quote={quote} credits={credits} />
      </PurchaseBody>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationEventJoin);
