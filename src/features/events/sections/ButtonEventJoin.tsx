import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { useNow } from '@/data/hooks/useClock';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Event } from '@/data/records/event';
import { useSelectorEventUsers } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { usePaymentCompletion } from '@/features/payments/checkout/usePaymentCompletion';
import { useUnheardOrders } from '@/features/payments/checkout/useUnheardOrders';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { fetchEventGet } from '../api/fetchEventGet';
import { getJoinButtonLabel } from '../rules/eventLabels';
import { isEventClosed } from '../rules/eventState';
import { useTicketRead } from './useTicket';
import { getTicketOrders } from './useTicketPurchase';

interface ButtonEventJoinProps {
  event: Event;
  /** It is not known yet whether the viewer has a ticket. */
  isLoading: boolean;
}

/** At the foot of an event's page: leads to a ticket, or to the viewer's own. */
export function ButtonEventJoin({ event, isLoading }: ButtonEventJoinProps) {
  const intl = useIntl();
  const now = useNow();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { organization, userRef } = usePlace();
  const organizationId = organization.id;
  const people = useSelectorEventUsers(event.id);
  const ticket = people.find((eventUser) => eventUser.userRef === userRef);
  useUnheardOrders(getTicketOrders(event));
  const payment = usePaymentCompletion({
    item: ticket,
    read: useTicketRead(),
    successText: intl.formatMessage({ defaultMessage: 'Event paid successfully.' }),
  });

  const view = () => {
    trackAmplitudeEvent('Event Pass Tapped', { eventId: event.id, organizationId });
    navigation.navigate('ModalOrganizationEventTicket', { eventUser: ticket, organizationId });
  };
  const buy = (sold: Event) => navigation.navigate('ModalOrganizationEventJoin', { event: sold, organization });
  // Somebody who has only just signed in may have a ticket: the page will show it.
  const { submit: buyUnlessJoined, isSubmitting } = useSubmit(
    async () => (await dispatch(fetchEventGet({ eventId: event.id }))).payload.event,
    { onSuccess: (latest) => latest.isJoined || buy(latest) },
  );
  const join = useSignInGate((wasSignedIn: boolean) => (wasSignedIn ? buy(event) : buyUnlessJoined()));

  return (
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
        isDisabled={isLoading || (!ticket && isEventClosed(event, now))}
        onTap={payment.complete ?? (ticket ? view : () => join(userRef !== undefined))}
      />
    </ButtonBigWrapperWithPadding8>
  );
}
