import { useIntl } from 'react-intl';
import { EVENT_ROLE_TYPE_HOST, type EventUser } from '@/data/records/eventUser';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { ButtonPerson } from '@/features/bookings/sections/ButtonPerson';
import { CancelNotice } from '@/features/bookings/sections/CancelNotice';
import { SectionBookingPaymentStatus } from '@/features/bookings/sections/SectionBookingPaymentStatus';
import { QRCode } from '@/ui/images/QRCode';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionDestructiveButton } from '@/ui/sections/SectionDestructiveButton';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { EventSummary } from './EventSummary';

interface EventTicketDetailsProps {
  ticket: EventUser;
  onCancel: () => void;
}

/** Details of a ticket, with its holder and payment. Its QR code opens the page on which admins check in the holder. */
export function EventTicketDetails({ ticket, onCancel }: EventTicketDetailsProps) {
  const {
    deleteDate,
    event = {},
    id: eventUserId,
    membershipRef,
    organizationRef: organizationId,
    role,
    user,
  } = ticket;
  const intl = useIntl();
  const domain = useSelectorNetworkDomain();
  const href = getPageLink('/suite/organizations/:organizationId/events/ticket/:eventUserId', {
    organizationId,
    eventUserId,
  });

  return (
    <PageBodyScrollView>
      {!deleteDate && !event.cancelDate && (
        <SectionGroup>
          <QRCode value={domain + href} />
        </SectionGroup>
      )}
      <EventSummary event={event} timezoneId={event.organization?.timezoneId} />
      <SectionGroup
        header={
          role === EVENT_ROLE_TYPE_HOST
            ? intl.formatMessage({ id: 'event-host', defaultMessage: 'Host' })
            : intl.formatMessage({ defaultMessage: 'Attendee' })
        }
      >
        <ButtonPerson user={user} membershipId={membershipRef} />
      </SectionGroup>
      <SectionBookingPaymentStatus kind="ticket" booking={ticket} />
      {deleteDate ? (
        <SectionGroup footer={<CancelNotice kind="ticket" record={ticket} />} />
      ) : (
        <SectionDestructiveButton label={intl.formatMessage({ defaultMessage: 'Cancel Ticket' })} onTap={onCancel} />
      )}
    </PageBodyScrollView>
  );
}
