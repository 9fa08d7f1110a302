import { useIntl } from 'react-intl';
import { hasMembershipRoleEventsAccess, hasMembershipVisibilityAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorEventInRoute } from '@/data/selectors/events';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { fetchEventGet } from '../api/fetchEventGet';
import { PageBodyEvent } from '../sections/PageBodyEvent';
import { useEventButtons } from '../sections/useEventButtons';

export default function PageOrganizationEventDetails({
  route,
}: PageProps<'/suite/organizations/:organizationId/events/:eventId'>) {
  const { eventId } = route.params;
  useTrackAmplitudePageOpenEvent('Event Opened');
  const intl = useIntl();
  const { organization, roleType } = useOrganizationContext();
  // Refetch on focus, because the numbers of attendees and available tickets change often.
  const load = useLoadOnFocus(fetchEventGet, { eventId });
  const stored = useSelectorEventInRoute();
  // If the viewer has no access, the server only returns the visibility of the event.
  const event = stored?.startDate ? stored : undefined;
  const hasAccess =
    hasMembershipRoleEventsAccess(roleType, organization) &&
    (!stored || hasMembershipVisibilityAccess(roleType, stored.visibilityType));
  const { buttons, isDeleting } = useEventButtons(hasAccess ? event : undefined);

  return (
    <>
      <HeaderForPages titleText={hasAccess ? event?.title : undefined} rightButtons={buttons} />
      {isDeleting ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={load}
          record={event}
          hasAccess={hasAccess}
          notFoundText={intl.formatMessage({ defaultMessage: 'The event does not exist or was deleted.' })}
        >
          {(shown) => <PageBodyEvent event={shown} load={load} />}
        </PageLoadGate>
      )}
    </>
  );
}
