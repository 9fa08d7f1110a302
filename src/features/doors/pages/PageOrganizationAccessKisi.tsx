import { useIntl } from 'react-intl';
import { hasMembershipRoleAccessKisiAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { AccessKisiLocks } from '@/features/doors/sections/AccessKisiLocks';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';

export default function PageOrganizationAccessKisi() {
  const intl = useIntl();
  const { organization, roleType, userRef } = useOrganizationContext();
  useTrackAmplitudePageOpenEvent('Access Opened');

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Access' })} />
      {userRef && hasMembershipRoleAccessKisiAccess(roleType, organization) ? (
        <AccessKisiLocks organizationId={organization.id} />
      ) : (
        <PageBodyNoAccess />
      )}
    </>
  );
}
