import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { hasMembershipRoleAccessKisiAccess } from '@/data/helpers/access';
import { useViewer } from '@/data/hooks/viewer';
import { useSelectorMembershipByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { useSelectorOrganizationByIdInRoute } from '@/data/selectors/organizations';
import { useSelectorUserRef } from '@/data/selectors/user';
import { AccessKisiLocks } from '@/features/locations/doors/AccessKisiLocks';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/screen';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';

type Props = PageProps<'/suite/organizations/:organizationId/access'>;

/** Opens the doors of a location. */
export default function PageOrganizationAccessKisi({ route }: Props) {
  const intl = useIntl();
  const userRef = useSelectorUserRef();
  const viewer = useViewer();
  const organization = useSelectorOrganizationByIdInRoute();
  const membership = useSelectorMembershipByOrganizationIdAndUserIdInRoute();
  useTrackAmplitudePageOpenEvent('Access Opened');

  const renderBody = () => {
    if (!userRef) return <PageBodyLoginRequired />;
    if (hasMembershipRoleAccessKisiAccess(membership?.roleType, organization))
      return <AccessKisiLocks organizationId={route.params.organizationId} />;
    return viewer ? <PageBodyErrorNoPermission /> : <PageBodyLoading />;
  };

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Access' })} />
      {renderBody()}
    </>
  );
}
