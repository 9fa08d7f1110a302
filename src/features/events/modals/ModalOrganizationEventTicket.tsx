import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchEventUserGet } from '@/data/calls/fetchEventUserGet';
import type { EventUser } from '@/data/records/eventUser';
import { useSelectorEventUser } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { ModalRecord } from '@/ui/modals/ModalRecord';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { EventTicketDetails } from '../sections/EventTicketDetails';
import { useCancelEventTicket } from '../sections/eventTicketHooks';

interface EventTicketParameters {
  eventTicketId: string;
  /** The ticket from the list that has opened the dialog. */
  eventUser?: EventUser;
  /** Called after the ticket was cancelled, to update the list that has opened the dialog. */
  eventUserDeleteCallback?: (eventUserId: string) => void;
}

/** Ticket for an event, with the QR code for the check-in. */
function ModalOrganizationEventTicket({ route }: ModalProps<EventTicketParameters>) {
  const { eventTicketId, eventUser, eventUserDeleteCallback } = route.params;
  useTrackAmplitudePageOpenEvent('Ticket Details Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const stored = useSelectorEventUser(eventTicketId);
  const { cancel, isCanceling } = useCancelEventTicket(({ id }) => {
    eventUserDeleteCallback?.(id);
    close();
  });
  return (
    <ModalRecord
      title={intl.formatMessage({ defaultMessage: 'Ticket' })}
      recordId={eventTicketId}
      fetchRecord={async (eventUserId) => (await dispatch(fetchEventUserGet({ eventUserId }))).payload.eventUser}
      stored={eventUser ?? stored}
    >
      {(ticket) =>
        isCanceling ? <PageBodyLoading /> : <EventTicketDetails ticket={ticket} onCancel={() => cancel(ticket)} />
      }
    </ModalRecord>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationEventTicket);
