import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { EventUser } from '@/data/records/eventUser';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { IconSuccessCheck } from '@/ui/images/IconSuccessCheck';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

/** List item of a host or attendee. For admins, it shows whether they are checked in. */
export function ButtonEventPerson({ eventUser }: { eventUser: EventUser }) {
  const { checkInDate, id: eventUserId, organizationRef: organizationId, user } = eventUser;
  const intl = useIntl();
  const { isAdmin } = useOrganizationContext();
  return (
    <ButtonFullWithPhoto
      label={getUserFullNameOrDeleted({ intl, user })}
      photoUrl={user?.photoUrl}
      href={getPageLink('/suite/organizations/:organizationId/events/ticket/:eventUserId', {
        organizationId,
        eventUserId,
      })}
      renderIconCustom={isAdmin && checkInDate ? IconSuccessCheck : undefined}
    />
  );
}
