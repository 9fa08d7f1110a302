import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePageAnswer } from '@/data/hooks/usePageAnswer';
import type { EventUser } from '@/data/records/eventUser';
import { useSelectorEventUser } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLadder } from '@/ui/pages/PageLadder';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchEventUserGet } from '../api/fetchEventUserGet';
import { TicketDetails } from '../sections/TicketDetails';
import { useTicketCancellation } from '../sections/useTicket';

interface TicketParameters {
  organizationId: string;
  /** As it was when its list was read. */
  eventUser?: EventUser;
  /** Where only the ticket's id is known. */
  eventTicketId?: string;
  /** The list that the dialog was opened from marks the ticket as cancelled. */
  eventUserDeleteCallback?: (eventUserId: string) => void;
}

/** A ticket, with the code that is shown at the door. */
function ModalOrganizationEventTicket({ route }: ModalProps<TicketParameters>) {
  const { eventTicketId = '', eventUser, eventUserDeleteCallback } = route.params;
  const eventUserId = eventUser?.id ?? eventTicketId;
  useTrackAmplitudePageOpenEvent('Ticket Details Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const load = usePageAnswer(
    async (question: { eventUserId: string }) => (await dispatch(fetchEventUserGet(question))).payload.eventUser,
    { eventUserId },
  );
  const stored = useSelectorEventUser(eventUserId);
  const { cancel, isCanceling } = useTicketCancellation(({ id }) => {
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
        <PageLadder
          load={{ ...load, isRefreshing: false }}
          record={load.answer ?? eventUser ?? stored}
          failedText={intl.formatMessage({ defaultMessage: 'Something went wrong. Check internet connection.' })}
        >
          {(ticket) => <TicketDetails ticket={ticket} onCancel={() => cancel(ticket)} />}
        </PageLadder>
      )}
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationEventTicket);
