import { useIntl } from 'react-intl';
import { hasMembershipRoleVisitorsAccess, isMembershipRoleTypeAdminOrMember } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { BADGE_TYPE_VISIT_REQUEST } from '@/data/records/badge';
import { isImageMime } from '@/data/records/files';
import { useSelectorBadgeNumber } from '@/data/selectors/badges';
import { FAB } from '@/ui/fab/FAB';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { activeKiosk } from '@/ui/navigation/activeKiosk';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { isScreenTabletSize } from '@/ui/pages/isScreenTabletSize';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { TabsWithScene } from '@/ui/tabs/TabsWithScene';
import { PageBodyNoVisits } from '../sections/PageBodyNoVisits';
import { SceneVisitRequests } from '../sections/SceneVisitRequests';
import { SceneVisits } from '../sections/SceneVisits';

type Props = PageProps<'/suite/organizations/:organizationId/visitors', 'tab'>;

const TAB_VISITS = 'visits';
const TAB_REQUESTS = 'requests';

/** The visits and visit requests of the signed-in user. */
export default function PageOrganizationVisitorsMain({ route }: Props) {
  useTrackAmplitudePageOpenEvent('Visitors Opened');
  const { organization, roleType, isAdmin, userRef } = useOrganizationContext();
  const organizationId = organization.id;
  const intl = useIntl();
  const navigation = useNavigation();
  const badge = useSelectorBadgeNumber(organizationId)(BADGE_TYPE_VISIT_REQUEST);

  const hasAccess = hasMembershipRoleVisitorsAccess(roleType, organization);
  const isHost = hasAccess && isMembershipRoleTypeAdminOrMember(roleType);

  const register = () =>
    navigation.navigate('ModalOrganizationVisitCreate', {
      membershipIsAdmin: isAdmin,
      organizationId,
      timezoneId: organization.timezoneId,
      pageCloseCallback: ({ visitId }) =>
        navigation.navigateHref({
          href: getPageLink('/suite/organizations/:organizationId/visitors/:visitId', { organizationId, visitId }),
        }),
    });

  const visitorDisplay: HeaderButton = {
    label: intl.formatMessage({ defaultMessage: 'Visitor Display' }),
    showInContextMenu: true,
    onTap: () =>
      activeKiosk.set({
        name: 'RootVisitorDisplayNative',
        passProps: {
          imageUrl: organization.media?.find(({ mime }) => isImageMime(mime))?.url,
          organizationId,
          organizationVisitorsCheckOutEnabled: organization.visitorsCheckOutEnabled === true,
          organizationVisitorsLeaveContactsEnabled: organization.visitorsLeaveContactsEnabled === true,
        },
      }),
  };
  const allVisitors: HeaderButton = {
    label: intl.formatMessage({ defaultMessage: 'All Visitors' }),
    showInContextMenu: true,
    href: getPageLink('/suite/organizations/:organizationId/visitors/all', { organizationId }),
  };

  const getBody = () => {
    if (!hasAccess) return <PageBodyNoAccess />;
    if (!userRef) return <PageBodyNoVisits onRegister={register} />;
    if (!isHost) return <SceneVisits onRegister={register} />;
    return (
      <TabsWithScene
        items={[
          { value: TAB_VISITS, title: intl.formatMessage({ defaultMessage: 'Visits' }) },
          { value: TAB_REQUESTS, title: intl.formatMessage({ defaultMessage: 'Requests' }), badge },
        ]}
        selected={route.params.tab ?? TAB_VISITS}
        renderScene={({ item }) =>
          item.value === TAB_VISITS ? <SceneVisits onRegister={register} /> : <SceneVisitRequests />
        }
        onChange={({ item }) => navigation.setParams({ tab: item.value })}
      />
    );
  };

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Visitors' })}
        rightButtons={isAdmin && hasAccess ? [...(isScreenTabletSize() ? [visitorDisplay] : []), allVisitors] : []}
      />
      <FAB
        icon="add"
        label={intl.formatMessage({ defaultMessage: 'Register Visit' })}
        visible={hasAccess && userRef !== undefined}
        onPress={register}
      />
      {getBody()}
    </>
  );
}
