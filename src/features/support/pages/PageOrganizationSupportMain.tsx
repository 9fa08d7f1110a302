import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchBadgesTicketsGet } from '@/data/calls/badges';
import { hasMembershipRoleSupportAccess } from '@/data/helpers/access';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { usePlace } from '@/data/hooks/place';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { useLoad } from '@/data/hooks/useLoad';
import { useObservable } from '@/data/hooks/useObservable';
import { useSelectorTicketsByOrganizationIdInRoute } from '@/data/selectors/support';
import { useAppDispatch } from '@/data/store/hooks';
import { FAB } from '@/ui/fab/FAB';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import type { PageProps } from '@/ui/navigation/screen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { PageLadder } from '@/ui/pages/PageLadder';
import { fetchTicketsGet } from '../api/fetchTicketsGet';
import { BannerSupportManagers } from '../sections/BannerSupportManagers';
import { NoTickets } from '../sections/NoTickets';
import { Tickets } from '../sections/Tickets';
import { useSupportManagers } from '../sections/useSupportManagers';

/** What people report to the staff of a location; everybody but the administrators sees their own tickets. */
export default function PageOrganizationSupportMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/support', 'search'>) {
  const { organizationId, search } = route.params;
  useTrackAmplitudePageOpenEvent('Support Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization, isAdmin, roleType, userRef } = usePlace();
  const hasAccess = hasMembershipRoleSupportAccess(roleType, organization);
  const tickets = useSelectorTicketsByOrganizationIdInRoute();
  const load = useLoad(fetchTicketsGet, { organizationId });
  const observedLoad = useObservable(load);
  useLatestAnswer(() => dispatch(fetchBadgesTicketsGet({ organizationId })), userRef);
  const managers = useSupportManagers();

  const create = useSignInGate(() => navigation.navigate('ModalOrganizationSupportTicketCreate', { organizationId }));
  const createLabel = intl.formatMessage({ defaultMessage: 'Create Ticket' });
  const selectManagers = () => navigation.navigate('ModalOrganizationSupportManagersUpdate', { organizationId });

  const searchButton: HeaderButton = {
    icon: 'search',
    label: intl.formatMessage({ defaultMessage: 'Search' }),
    onTap: () =>
      navigation.navigate('ModalSearchAndroid', {
        organizationId,
        load: observedLoad,
        render: ({ searchValue }) => <Tickets search={searchValue} />,
      }),
  };
  const managersButton: HeaderButton = {
    label: intl.formatMessage({ defaultMessage: 'Select Support Managers' }),
    onTap: selectManagers,
  };

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Support' })}
        rightButtons={hasAccess ? [...(isAdmin ? [managersButton] : []), searchButton] : []}
      />
      <FAB icon="add" label={createLabel} visible={hasAccess} onPress={create} />
      <PageLadder load={load} record={tickets} hasAccess={hasAccess}>
        {() => (
          <Tickets
            search={search}
            refreshing={load.isRefreshing}
            onRefresh={() => {
              load.reload();
              managers.reload();
            }}
            ListHeaderComponent={
              managers.isMissing && isStringTrimmedEmpty(search) ? (
                <BannerSupportManagers onTap={selectManagers} />
              ) : null
            }
            ListEmptyComponent={
              tickets.length === 0 ? <NoTickets onCreateTap={managers.isMissing ? undefined : create} /> : undefined
            }
          />
        )}
      </PageLadder>
    </>
  );
}
