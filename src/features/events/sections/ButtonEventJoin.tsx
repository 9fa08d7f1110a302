import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { useNow } from '@/data/hooks/useClock';
import type { Event } from '@/data/records/event';
import { useSelectorEventUsers } from '@/data/selectors/events';
import { usePaymentCompletion } from '@/features/payments/checkout/usePaymentCompletion';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { getJoinButtonLabel } from '../rules/eventLabels';
import { isEventClosed } from '../rules/eventState';
import { useTicketRead } from './useTicket';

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
  const { organization, userRef } = usePlace();
  const organizationId = organization.id;
  const people = useSelectorEventUsers(event.id);
  const ticket = people.find((eventUser) => eventUser.userRef === userRef);
  const payment = usePaymentCompletion({
    item: ticket,
    read: useTicketRead(),
    successText: intl.formatMessage({ defaultMessage: 'Event paid successfully.' }),
  });

  const view = () => {
    trackAmplitudeEvent('Event Pass Tapped', { eventId: event.id, organizationId });
    navigation.navigate('ModalOrganizationEventTicket', { eventUser: ticket, organizationId });
  };
  const join = useSignInGate(() => navigation.navigate('ModalOrganizationEventJoin', { event, organization }));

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
        isDisabled={isLoading || (!ticket && isEventClosed(event, now))}
        onTap={payment.complete ?? (ticket ? view : join)}
      />
    </ButtonBigWrapperWithPadding8>
  );
}
