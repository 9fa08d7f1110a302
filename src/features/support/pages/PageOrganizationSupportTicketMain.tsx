import { useIntl } from 'react-intl';
import { hasMembershipRoleSupportAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { PageBodyTicket } from '../sections/PageBodyTicket';
import { useSupportTicket } from '../sections/useSupportTicket';
import { useTicketComment } from '../sections/useTicketComment';

/** A support ticket, which its requester and administrators can see. */
export default function PageOrganizationSupportTicketMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/support/:ticketId'>) {
  const { organizationId, ticketId } = route.params;
  useTrackAmplitudePageOpenEvent('Support Ticket Details Opened');
  const intl = useIntl();
  const { organization, isAdmin, roleType, userRef } = useOrganizationContext();
  const { ticket, load } = useSupportTicket(ticketId);
  // Outside `PageLoadGate`, so that the text isn't lost if a refetch unmounts the content of the page.
  const comment = useTicketComment(ticketId);

  const isInvolved = isAdmin || !ticket || ticket.userRefRequester === userRef;
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ id: 'support-ticket', defaultMessage: 'Ticket' })} />
      <PageLoadGate
        load={load}
        record={ticket}
        hasAccess={Boolean(userRef) && hasMembershipRoleSupportAccess(roleType, organization) && isInvolved}
        notFoundText={intl.formatMessage({ defaultMessage: 'This ticket may not exist.' })}
        notFoundReturnHref={getPageLink('/suite/organizations/:organizationId/support', { organizationId })}
      >
        {(shown) => <PageBodyTicket ticket={shown} load={load} comment={comment} />}
      </PageLoadGate>
    </>
  );
}
