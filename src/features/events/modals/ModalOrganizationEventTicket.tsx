import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import type { EventUser } from '@/data/records/eventUser';
import { useSelectorEventUser } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchEventUserGet } from '../api/fetchEventUserGet';
import { EventTicketDetails } from '../sections/EventTicketDetails';
import { useCancelEventTicket } from '../sections/eventTicketHooks';

interface EventTicketParameters {
  organizationId: string;
  /** The ticket from the list that has opened the dialog. */
  eventUser?: EventUser;
  /** Alternative to `eventUser` if only the id is known. */
  eventTicketId?: string;
  /** Called after the ticket was cancelled, to update the list that has opened the dialog. */
  eventUserDeleteCallback?: (eventUserId: string) => void;
}

/** Ticket for an event, with the QR code for the check-in. */
function ModalOrganizationEventTicket({ route }: ModalProps<EventTicketParameters>) {
  const { eventTicketId = '', eventUser, eventUserDeleteCallback } = route.params;
  const eventUserId = eventUser?.id ?? eventTicketId;
  useTrackAmplitudePageOpenEvent('Ticket Details Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const load = usePageResponse(
    async (request: { eventUserId: string }) => (await dispatch(fetchEventUserGet(request))).payload.eventUser,
    { eventUserId },
  );
  const stored = useSelectorEventUser(eventUserId);
  const { cancel, isCanceling } = useCancelEventTicket(({ id }) => {
    eventUserDeleteCallback?.(id);
    close();
  });

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Ticket' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      {isCanceling ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={{ ...load, isRefreshing: false }}
          record={load.response ?? eventUser ?? stored}
          connectionErrorText={intl.formatMessage({
            defaultMessage: 'Something went wrong. Check internet connection.',
          })}
        >
          {(ticket) => <EventTicketDetails ticket={ticket} onCancel={() => cancel(ticket)} />}
        </PageLoadGate>
      )}
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationEventTicket);
