import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { useSelectorMembershipIsAdminInNetwork } from '@/data/selectors/memberships';
import { selectAreMembershipsLoaded, useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { ListFooterLoading } from '@/ui/pages/ListFooterLoading';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { fetchNotificationsSettingsGet } from '../api/fetchNotificationsSettingsGet';
import { NotificationRow } from '../sections/NotificationRow';
import { useNotificationList } from '../sections/useNotificationList';

const settingsLink = getPageLink('/suite/notifications/settings');
const trackNotificationsOpened = () => trackAmplitudeEvent('Notifications Opened');

/** Notifications for administrators about their locations. */
export default function PageNotificationsMain() {
  const intl = useIntl();
  const userRef = useSelectorUserRef();
  const isAdmin = useSelectorMembershipIsAdminInNetwork();
  useFocusEffect(trackNotificationsOpened);

  const getBody = () => {
    if (!userRef) return <PageBodyLoginRequired />;
    return isAdmin ? <NotificationList /> : <NotAdministratorMessage userRef={userRef} />;
  };
  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Notifications' })}
        rightButtons={[
          {
            icon: 'settings',
            label: intl.formatMessage({ defaultMessage: 'Notification Settings' }),
            href: settingsLink,
          },
        ]}
      />
      {getBody()}
    </>
  );
}

/** Shown if the user doesn't seem to be an administrator. If their memberships are still unknown, fetches them. */
function NotAdministratorMessage({ userRef }: { userRef: string }) {
  const dispatch = useAppDispatch();
  const areMembershipsKnown = useAppSelector(selectAreMembershipsLoaded);
  const load = useLatestResponse(
    () => dispatch(fetchMembershipsMyGet({ userRef })),
    areMembershipsKnown ? undefined : { userRef },
  );
  if (areMembershipsKnown) return <PageBodyErrorNoPermission />;
  return (
    <PageLoadGate load={load} record={undefined}>
      {() => null}
    </PageLoadGate>
  );
}

function NotificationList() {
  const dispatch = useAppDispatch();
  const { load, notifications, hasNextPage, nextPage, refresh } = useNotificationList();

  useEffect(() => {
    // Prefetch the settings, so that their page opens immediately. It refetches them.
    dispatch(fetchNotificationsSettingsGet()).catch(() => undefined);
  }, []);

  return (
    <PageLoadGate load={load} record={notifications}>
      {(shown) => (
        <FlatListSafeArea
          data={shown}
          keyExtractor={({ id }) => id}
          renderRow={({ item }) => <NotificationRow notification={item} />}
          onRefresh={refresh}
          refreshing={load.isRefreshing}
          onEndReached={nextPage.loadNext}
          ListEmptyComponent={<NoNotificationsMessage />}
          ListFooterComponent={hasNextPage ? <ListFooterLoading {...nextPage} /> : null}
        />
      )}
    </PageLoadGate>
  );
}

function NoNotificationsMessage() {
  const intl = useIntl();
  return (
    <PageBodyNoData
      image={<MaterialIconPrimary name="notifications" size={60} />}
      title={intl.formatMessage({ defaultMessage: 'No Notifications' })}
      text={intl.formatMessage({
        defaultMessage:
          'Get notifications when something important happens, like an invoice payment by members or activity by public users.',
      })}
      button={
        <ButtonBigWrapper>
          <ButtonBigPrimary
            label={intl.formatMessage({ defaultMessage: 'Notification Settings' })}
            href={settingsLink}
          />
        </ButtonBigWrapper>
      }
    />
  );
}
