import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import type { LoadState } from '@/data/hooks/useLoad';
import { useSubmit } from '@/data/hooks/useSubmit';
import { EVENT_APPLICATION_TYPE_BY_PURCHASE, type Event } from '@/data/records/event';
import { useSelectorEventUsers } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { useCompletePayment } from '@/features/payments/checkout/useCompletePayment';
import { useUnconfirmedPurchaseAlert } from '@/features/payments/checkout/useUnconfirmedPurchaseAlert';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useRequireSignIn } from '@/ui/navigation/useRequireSignIn';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageColumn } from '@/ui/pages/PageColumn';
import { fetchEventGet } from '../api/fetchEventGet';
import { getJoinButtonLabel } from '../rules/eventLabels';
import { isEventClosed } from '../rules/eventState';
import { EventDetails } from './EventDetails';
import { useDeleteEventTicket, useRefetchEventTicket } from './eventTicketHooks';
import { createEventTicketPurchaseDefinition } from './useEventTicketPurchase';

interface PageBodyEventProps {
  event: Event;
  /** Until the event is loaded, the viewer may have a ticket that isn't in the store. */
  load: LoadState;
}

/** Details of an event, with a button for joining it or opening the viewer's ticket. */
export function PageBodyEvent({ event, load }: PageBodyEventProps) {
  const intl = useIntl();
  const now = useNow();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { organization, userRef } = useOrganizationContext();
  const people = useSelectorEventUsers(event.id);
  const ticket = people.find((eventUser) => eventUser.userRef === userRef);
  useUnconfirmedPurchaseAlert(createEventTicketPurchaseDefinition(event));
  const payment = useCompletePayment({
    item: ticket,
    refetch: useRefetchEventTicket(),
    cancel: useDeleteEventTicket(),
    successText: intl.formatMessage({ defaultMessage: 'Event paid successfully.' }),
  });

  const view = (eventTicketId: string) => {
    trackAmplitudeEvent('Event Pass Tapped', { eventId: event.id, organizationId: organization.id });
    navigation.navigate('ModalOrganizationEventTicket', { eventTicketId });
  };
  const buy = (sold: Event) => navigation.navigate('ModalOrganizationEventJoin', { event: sold, organization });
  // A user who has just signed in may already have a ticket. If so, stay on the page, which then shows it.
  const { submit: buyUnlessJoined, isSubmitting } = useSubmit(
    async () => (await dispatch(fetchEventGet({ eventId: event.id }))).payload.event,
    { onSuccess: (latest) => latest.isJoined || buy(latest) },
  );
  const join = useRequireSignIn((wasSignedIn: boolean) => (wasSignedIn ? buy(event) : buyUnlessJoined()));

  const button = event.applicationType === EVENT_APPLICATION_TYPE_BY_PURCHASE && (
    <PageColumn>
      <ButtonBigWrapperWithPadding8>
        <ButtonBigPrimary
          label={getJoinButtonLabel({
            event,
            eventUserCurrent: ticket,
            intl,
            isPaymentOpen: payment.complete !== undefined,
            now,
          })}
          isLoading={isSubmitting}
          isDisabled={load.isLoading || (!ticket && isEventClosed(event, now))}
          onTap={payment.complete ?? (ticket ? () => view(ticket.id) : () => join(userRef !== undefined))}
        />
      </ButtonBigWrapperWithPadding8>
    </PageColumn>
  );

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} footer={button}>
      <PageBodyScrollView onRefresh={load.reload} refreshing={load.isRefreshing}>
        <PageColumn>
          <EventDetails event={event} />
        </PageColumn>
      </PageBodyScrollView>
    </PageBodySafeAreaViewColumn>
  );
}
