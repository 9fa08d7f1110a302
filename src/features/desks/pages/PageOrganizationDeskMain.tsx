import { useIntl } from 'react-intl';
import { hasMembershipRoleDesksAccess, hasResourcesAccess } from '@/data/helpers/access';
import { asHeldOn } from '@/data/helpers/resources';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorDeskByIdInRoute } from '@/data/selectors/desks';
import { useRouteDate } from '@/features/bookings/sections/useRouteDate';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useShareButton } from '@/ui/headers/useShareButton';
import { pageLink } from '@/ui/navigation/pageLink';
import type { PageProps } from '@/ui/navigation/screen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageLadder } from '@/ui/pages/PageLadder';
import { fetchDeskGet } from '../api/fetchDeskGet';
import { PageBodyDesk } from '../sections/PageBodyDesk';

/** A desk, which is booked here. */
export default function PageOrganizationDeskMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/desks/:deskId', 'date' | 'seats'>) {
  const { organizationId, deskId } = route.params;
  const intl = useIntl();
  const navigation = useNavigation();
  const getShareButton = useShareButton();
  const { membership, organization, roleType } = usePlace();
  const load = useLoad(fetchDeskGet, { deskId });
  const stored = useSelectorDeskByIdInRoute();
  const { dayStart, dayEnd } = useRouteDate();
  const desk = stored && asHeldOn(stored, dayStart, dayEnd);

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
        href: pageLink('/suite/organizations/:organizationId/desks/:deskId', ids),
        eventName: 'Desk Main Share Tapped',
        ids,
      }),
    ];

  return (
    <>
      <HeaderForPages titleText={desk?.title} rightButtons={buttons || []} />
      <PageLadder
        load={load}
        record={desk}
        hasAccess={hasAccess}
        missingText={intl.formatMessage({ defaultMessage: 'The desk does not exist or was deleted.' })}
      >
        {(shown) => <PageBodyDesk desk={shown} />}
      </PageLadder>
    </>
  );
}
