import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { hasMembershipRoleSupportAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { pageLink } from '@/ui/navigation/pageLink';
import type { PageProps } from '@/ui/navigation/screen';
import { PageLadder } from '@/ui/pages/PageLadder';
import { PageBodyTicket } from '../sections/PageBodyTicket';
import { useTicket } from '../sections/useTicket';
import { useTicketComment } from '../sections/useTicketComment';

/** A ticket, for whoever reported it and for the administrators. */
export default function PageOrganizationSupportTicketMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/support/:ticketId'>) {
  const { organizationId, ticketId } = route.params;
  useTrackAmplitudePageOpenEvent('Support Ticket Details Opened');
  const intl = useIntl();
  const { organization, isAdmin, roleType, userRef } = usePlace();
  const { ticket, load } = useTicket(ticketId);
  // It belongs to the page, not to the ticket: what was typed stays while the ticket is fetched again.
  const comment = useTicketComment(ticketId);

  const isConcerned = isAdmin || !ticket || ticket.userRefRequester === userRef;
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ id: 'support-ticket', defaultMessage: 'Ticket' })} />
      <PageLadder
        load={load}
        record={ticket}
        hasAccess={Boolean(userRef) && hasMembershipRoleSupportAccess(roleType, organization) && isConcerned}
        missingText={intl.formatMessage({ defaultMessage: 'This ticket may not exist.' })}
        missingHref={pageLink('/suite/organizations/:organizationId/support', { organizationId })}
      >
        {(shown) => <PageBodyTicket ticket={shown} load={load} comment={comment} />}
      </PageLadder>
    </>
  );
}
