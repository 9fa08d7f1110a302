import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { hasMembershipRoleAccessKisiAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { AccessKisiLocks } from '@/features/locations/doors/AccessKisiLocks';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyRefused } from '@/ui/pages/PageBodyRefused';

/** Opens the doors of a location. */
export default function PageOrganizationAccessKisi() {
  const intl = useIntl();
  const { organization, roleType, userRef } = usePlace();
  useTrackAmplitudePageOpenEvent('Access Opened');

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Access' })} />
      {userRef && hasMembershipRoleAccessKisiAccess(roleType, organization) ? (
        <AccessKisiLocks organizationId={organization.id} />
      ) : (
        <PageBodyRefused />
      )}
    </>
  );
}
