import { useIntl } from 'react-intl';
import { hasMembershipRoleDesksAccess, hasResourcesAccess } from '@/data/access/access';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { withCompaniesAssignedDuring } from '@/data/records/resources';
import { useSelectorDeskInRoute } from '@/data/selectors/desks';
import { useShownDay } from '@/features/bookings/sections/useShownDay';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useShareButton } from '@/ui/headers/useShareButton';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { fetchDeskGet } from '../api/fetchDeskGet';
import { PageBodyDesk } from '../sections/PageBodyDesk';

export default function PageOrganizationDeskMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/desks/:deskId', 'date' | 'seats'>) {
  const { organizationId, deskId } = route.params;
  const intl = useIntl();
  const navigation = useNavigation();
  const getShareButton = useShareButton();
  const { membership, organization, roleType } = useOrganizationContext();
  const load = useLoad(fetchDeskGet, { deskId });
  const stored = useSelectorDeskInRoute();
  const { dayStart, dayEnd } = useShownDay();
  const desk = stored && withCompaniesAssignedDuring(stored, dayStart, dayEnd);

  const hasAccess =
    hasMembershipRoleDesksAccess(roleType, organization) &&
    (desk === undefined || hasResourcesAccess({ membership, resource: desk }));
  const ids = { organizationId, deskId };
  const buttons = desk &&
    hasAccess && [
      {
        label: intl.formatMessage({ defaultMessage: 'Information' }),
        icon: 'info-outline' as const,
        onTap: () => navigation.navigate('ModalOrganizationDeskDetails', { desk, membership, organization }),
      },
      getShareButton({
        href: getPageLink('/suite/organizations/:organizationId/desks/:deskId', ids),
        eventName: 'Desk Main Share Tapped',
        ids,
      }),
    ];

  return (
    <>
      <HeaderForPages titleText={desk?.title} rightButtons={buttons || []} />
      <PageLoadGate
        load={load}
        record={desk}
        hasAccess={hasAccess}
        notFoundText={intl.formatMessage({ defaultMessage: 'The desk does not exist or was deleted.' })}
      >
        {(shown) => <PageBodyDesk desk={shown} />}
      </PageLoadGate>
    </>
  );
}
