import { useIntl } from 'react-intl';
import { hasMembershipRoleCommunityAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchBadgesMembershipRequestsGet } from '@/data/calls/badges';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { BADGE_TYPE_MEMBERSHIP_REQUEST } from '@/data/records/badge';
import { useSelectorBadgeNumber } from '@/data/selectors/badges';
import { FAB } from '@/ui/fab/FAB';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { fetchCommunityGet } from '../api/fetchCommunityGet';
import { CommunityBody } from '../sections/CommunityBody';
import { useCommunityActions } from '../sections/useCommunityActions';
import { useSearchButton } from '../sections/useSearchButton';

/** The companies and members of a location. Administrators manage them here. */
export default function PageOrganizationCommunityMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/community', 'tab' | 'column' | 'order' | 'search'>) {
  const { organizationId, search, ...view } = route.params;
  useTrackAmplitudePageOpenEvent('Community Opened');
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, isAdmin, roleType, userRef } = useOrganizationContext();
  const load = useLoad(fetchCommunityGet, { organizationId, isAdmin });
  useLoad(fetchBadgesMembershipRequestsGet, { organizationId });
  const requestsCount = useSelectorBadgeNumber(organizationId)(BADGE_TYPE_MEMBERSHIP_REQUEST);
  const { inviteUser, createCompany } = useCommunityActions();

  const searchButton = useSearchButton(load, view, CommunityBody);

  const buttons = [
    searchButton,
    {
      label: intl.formatMessage({ defaultMessage: 'Nonmembers' }),
      href: getPageLink('/suite/organizations/:organizationId/community/nonmembers', { organizationId }),
    },
  ];

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Community' })}
        rightButtons={isAdmin ? buttons : []}
      />
      <FAB
        visible={isAdmin}
        icon="add"
        label={intl.formatMessage({ defaultMessage: 'Add' })}
        actions={[
          { icon: 'person', label: intl.formatMessage({ defaultMessage: 'Invite User' }), onPress: inviteUser },
          {
            icon: 'people',
            label: intl.formatMessage({
              id: 'suite-page-organization-community-main-button-company-create',
              defaultMessage: 'Create Company',
            }),
            onPress: createCompany,
          },
        ]}
      />
      {userRef && hasMembershipRoleCommunityAccess(roleType, organization) ? (
        <CommunityBody
          load={load}
          view={view}
          onViewChange={navigation.setParams}
          searchValue={search}
          requestsCount={requestsCount}
        />
      ) : (
        <PageBodyNoAccess />
      )}
    </>
  );
}
