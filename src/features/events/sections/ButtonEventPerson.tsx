import { useIntl } from 'react-intl';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { usePlace } from '@/data/hooks/place';
import type { EventUser } from '@/data/records/eventUser';
import { IconSuccessCheck } from '@/ui/images/IconSuccessCheck';
import { pageLink } from '@/ui/navigation/pageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

/** Somebody at an event. Administrators see who has come. */
export function ButtonEventPerson({ eventUser }: { eventUser: EventUser }) {
  const { checkInDate, id: eventUserId, organizationRef: organizationId, user } = eventUser;
  const intl = useIntl();
  const { isAdmin } = usePlace();
  return (
    <ButtonFullWithPhoto
      label={getUserFullNameOrDeleted({ intl, user })}
      photoUrl={user?.photoUrl}
      href={pageLink('/suite/organizations/:organizationId/events/ticket/:eventUserId', {
        organizationId,
        eventUserId,
      })}
      renderIconCustom={isAdmin && checkInDate ? IconSuccessCheck : undefined}
    />
  );
}
