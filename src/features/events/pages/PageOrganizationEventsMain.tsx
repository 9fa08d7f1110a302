import { useIntl } from 'react-intl';
import { hasMembershipRoleEventsAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchBadgeEventsDismiss } from '@/data/calls/badges';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClearBadges } from '@/data/hooks/useClearBadges';
import { useSnapshotList } from '@/data/hooks/useSnapshotList';
import type { Event } from '@/data/records/event';
import { useSelectorEventsInRoute, useSelectorEventsSearchIndexByOrganizationIdInRoute } from '@/data/selectors/events';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { FAB } from '@/ui/fab/FAB';
import { FAB_CLEARANCE } from '@/ui/fab/fabClearance';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { ListFooterLoading } from '@/ui/pages/ListFooterLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { fetchEventsGet } from '../api/fetchEventsGet';
import { ButtonEvent } from '../sections/ButtonEvent';

export default function PageOrganizationEventsMain() {
  useTrackAmplitudePageOpenEvent('Events Opened');
  const intl = useIntl();
  const navigation = useNavigation();
  const { isAdmin, organization, roleType } = useOrganizationContext();
  const organizationId = organization.id;
  const index = useSelectorEventsSearchIndexByOrganizationIdInRoute();
  const events = useSelectorEventsInRoute();
  const list = useSnapshotList(fetchEventsGet, { organizationId }, index);
  useClearBadges(fetchBadgeEventsDismiss, { organizationId }, list);

  const hasAccess = hasMembershipRoleEventsAccess(roleType, organization);
  const labelCreate = intl.formatMessage({
    id: 'suite-page-organization-events-button-add-event',
    defaultMessage: 'Create Event',
  });
  const openEvent = ({ id: eventId }: Event) =>
    navigation.navigateHref({
      href: getPageLink('/suite/organizations/:organizationId/events/:eventId', { organizationId, eventId }),
    });
  const create = () =>
    navigation.navigate('ModalOrganizationEventCreate', {
      organization,
      pageCloseBeforeCallback: list.reload,
      pageCloseCallback: openEvent,
    });

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Events' })} />
      <FAB icon="add" label={labelCreate} visible={isAdmin && hasAccess} onPress={create} />
      <PageLoadGate load={list} record={events} hasAccess={hasAccess}>
        {() => (
          <FlatListSafeArea
            data={events}
            renderRow={({ item }) => <ButtonEvent event={item} />}
            onEndReached={list.loadNext}
            ListFooterComponent={index?.hasNextPage ? <ListFooterLoading {...list} /> : null}
            ListEmptyComponent={
              <PageBodyNoData
                title={intl.formatMessage({
                  id: 'suite-page-organization-events-main-no-events-title',
                  defaultMessage: 'No Events',
                })}
                text={
                  isAdmin
                    ? intl.formatMessage({ defaultMessage: 'Create an event for members to easily find and join it.' })
                    : intl.formatMessage({ defaultMessage: 'Easily find and join events here.' })
                }
                button={
                  isAdmin && (
                    <ButtonBigWrapper>
                      <ButtonBigPrimary label={labelCreate} onTap={create} />
                    </ButtonBigWrapper>
                  )
                }
              />
            }
            contentContainerStyle={{ paddingTop: 8, paddingBottom: isAdmin ? FAB_CLEARANCE : 16 }}
          />
        )}
      </PageLoadGate>
    </>
  );
}
