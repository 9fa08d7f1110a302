import { useIntl } from 'react-intl';
import { hasMembershipRoleSupportAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchBadgesTicketsGet } from '@/data/calls/badges';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { useLoad } from '@/data/hooks/useLoad';
import { useObservable } from '@/data/hooks/useObservable';
import { useSelectorTicketsInRoute } from '@/data/selectors/support';
import { useAppDispatch } from '@/data/store/hooks';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { FAB } from '@/ui/fab/FAB';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useRequireSignIn } from '@/ui/navigation/useRequireSignIn';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { fetchTicketsGet } from '../api/fetchTicketsGet';
import { BannerSelectSupportManagers } from '../sections/BannerSelectSupportManagers';
import { NoTickets } from '../sections/NoTickets';
import { TicketList } from '../sections/TicketList';
import { useSupportManagersStatus } from '../sections/useSupportManagersStatus';

/** The support tickets of a location. Only administrators see those of other users. */
export default function PageOrganizationSupportMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/support', 'search'>) {
  const { organizationId, search } = route.params;
  useTrackAmplitudePageOpenEvent('Support Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization, isAdmin, roleType, userRef } = useOrganizationContext();
  const hasAccess = hasMembershipRoleSupportAccess(roleType, organization);
  const tickets = useSelectorTicketsInRoute();
  const load = useLoad(fetchTicketsGet, { organizationId });
  const observedLoad = useObservable(load);
  useLatestResponse(() => dispatch(fetchBadgesTicketsGet({ organizationId })), userRef);
  const managers = useSupportManagersStatus();

  const create = useRequireSignIn(() =>
    navigation.navigate('ModalOrganizationSupportTicketCreate', { organizationId }),
  );
  const createLabel = intl.formatMessage({ defaultMessage: 'Create Ticket' });
  const selectManagers = () => navigation.navigate('ModalOrganizationSupportManagersUpdate', { organizationId });

  const searchButton: HeaderButton = {
    icon: 'search',
    label: intl.formatMessage({ defaultMessage: 'Search' }),
    onTap: () =>
      navigation.navigate('ModalSearchAndroid', {
        organizationId,
        load: observedLoad,
        render: ({ searchValue }) => <TicketList search={searchValue} />,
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
      <PageLoadGate load={load} record={tickets} hasAccess={hasAccess}>
        {() => (
          <TicketList
            search={search}
            refreshing={load.isRefreshing}
            onRefresh={() => {
              load.reload();
              managers.reload();
            }}
            ListHeaderComponent={
              managers.isMissing && isStringTrimmedEmpty(search) ? (
                <BannerSelectSupportManagers onTap={selectManagers} />
              ) : null
            }
            ListEmptyComponent={
              tickets.length === 0 ? <NoTickets onCreateTap={managers.isMissing ? undefined : create} /> : undefined
            }
          />
        )}
      </PageLoadGate>
    </>
  );
}
