import { type IntlShape, useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchEventUserGet } from '@/data/calls/fetchEventUserGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSubmit } from '@/data/hooks/useSubmit';
import { EVENT_ROLE_TYPE_ATTENDEE, EVENT_ROLE_TYPE_HOST, type EventUser } from '@/data/records/eventUser';
import { useSelectorEventUserInRoute } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { CancelNotice } from '@/features/bookings/sections/CancelNotice';
import { SectionBookingPaymentStatus } from '@/features/bookings/sections/SectionBookingPaymentStatus';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { SectionUserDetails } from '@/ui/contacts/SectionUserDetails';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchEventUserCheckIn } from '../api/fetchEventUserCheckIn';
import { fetchEventUserUpdate } from '../api/fetchEventUserUpdate';
import { EventTicketDetails } from '../sections/EventTicketDetails';
import { useCancelEventTicket } from '../sections/eventTicketHooks';

/**
 * Page of a host or attendee, or the viewer's own ticket. Admins open it by scanning the QR code of a ticket, to check
 * in its holder.
 */
export default function PageOrganizationEventUserProfile({
  route,
}: PageProps<'/suite/organizations/:organizationId/events/ticket/:eventUserId'>) {
  const { eventUserId } = route.params;
  useTrackAmplitudePageOpenEvent('Event Attende Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const { isAdmin, userRef } = useOrganizationContext();
  const load = useLoad(fetchEventUserGet, { eventUserId });
  const ticket = useSelectorEventUserInRoute();
  // Guests can't fetch tickets, so ignore the error: the response with the event already contained everything that the
  // page shows of a host.
  const isLoadedWithEvent = !isAdmin && ticket?.role === EVENT_ROLE_TYPE_HOST;
  const cancellation = useCancelEventTicket(close);
  const move = useSubmit(
    () => dispatch(fetchEventUserUpdate({ eventUser: { role: EVENT_ROLE_TYPE_ATTENDEE }, eventUserId })),
    { onSuccess: close },
  );
  const checkIn = useSubmit(() => dispatch(fetchEventUserCheckIn({ eventUserId })));

  const isOwn = ticket?.userRef === userRef;
  const isLeaving = cancellation.isCanceling || move.isSubmitting;
  const buttons: HeaderButton[] = [];
  if (isAdmin && ticket && !ticket.deleteDate) {
    if (!isOwn)
      buttons.push({
        label: intl.formatMessage({ defaultMessage: 'Cancel Ticket' }),
        isDestructive: true,
        enabled: !isLeaving,
        onTap: () => cancellation.cancel(ticket),
      });
    if (ticket.role === EVENT_ROLE_TYPE_HOST)
      buttons.push({
        label: intl.formatMessage({ defaultMessage: 'Move to attendees' }),
        enabled: !isLeaving,
        onTap: move.submit,
      });
  }

  const getCheckInButton = (shown: EventUser) =>
    isAdmin &&
    !shown.user?.restricted &&
    !shown.user?.blocked && (
      <ButtonBigWrapperWithPadding8>
        <ButtonBigPrimary
          label={getCheckInLabel(intl, shown)}
          isDisabled={checkIn.isSubmitting || Boolean(shown.checkInDate || shown.deleteDate || shown.event?.cancelDate)}
          isLoading={checkIn.isSubmitting}
          onTap={checkIn.submit}
        />
      </ButtonBigWrapperWithPadding8>
    );

  return (
    <>
      <HeaderForPages rightButtons={buttons} />
      {isLeaving ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={isLoadedWithEvent ? { ...load, error: undefined } : load}
          record={ticket}
          notFoundText={intl.formatMessage({ defaultMessage: 'The member is missing.' })}
          connectionErrorText={intl.formatMessage({
            defaultMessage: "Couldn't show member. Check the internet and try again.",
          })}
        >
          {(shown) => (
            <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} footer={getCheckInButton(shown)}>
              {isOwn ? (
                <EventTicketDetails ticket={shown} onCancel={() => cancellation.cancel(shown)} />
              ) : (
                <PageBodyScrollView>
                  <SectionUserDetails user={shown.user}>
                    {isAdmin && <SectionBookingPaymentStatus kind="ticket" booking={shown} />}
                    {shown.deleteDate && <SectionGroup footer={<CancelNotice kind="ticket" record={shown} />} />}
                  </SectionUserDetails>
                </PageBodyScrollView>
              )}
            </PageBodySafeAreaViewColumn>
          )}
        </PageLoadGate>
      )}
    </>
  );
}

/** Returns the label of the check-in button. If a ticket is no longer valid, the label contains the reason. */
function getCheckInLabel(intl: IntlShape, { checkInDate, deleteDate, event }: EventUser) {
  if (deleteDate) return intl.formatMessage({ defaultMessage: 'Ticket Canceled' });
  if (event?.cancelDate) return intl.formatMessage({ defaultMessage: 'Event Canceled' });
  return checkInDate
    ? intl.formatMessage({ id: 'checked-in-event-button', defaultMessage: 'Checked In' })
    : intl.formatMessage({ id: 'check-in-event-button', defaultMessage: 'Check In' });
}
