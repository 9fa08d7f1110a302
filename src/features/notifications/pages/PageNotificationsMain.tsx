import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { fetchMembershipsMyGet } from '@/data/calls/fetchMembershipsMyGet';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { useSelectorMembershipIsAdminInNetwork } from '@/data/selectors/memberships';
import { selectAreMembershipsKnown, useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { pageLink } from '@/ui/navigation/pageLink';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { ListFooterLoading } from '@/ui/pages/ListFooterLoading';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageLadder } from '@/ui/pages/PageLadder';
import { fetchNotificationsSettingsGet } from '../api/fetchNotificationsSettingsGet';
import { NotificationRow } from '../sections/NotificationRow';
import { useNotificationList } from '../sections/useNotificationList';

const settingsLink = pageLink('/suite/notifications/settings');
const trackOpening = () => trackAmplitudeEvent('Notifications Opened');

/** What happened at the locations that the user runs. */
export default function PageNotificationsMain() {
  const intl = useIntl();
  const userRef = useSelectorUserRef();
  const isAdmin = useSelectorMembershipIsAdminInNetwork();
  useFocusEffect(trackOpening);

  const getBody = () => {
    if (!userRef) return <PageBodyLoginRequired />;
    return isAdmin ? <Notifications /> : <NoAdministrator userRef={userRef} />;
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

/** As far as the app knows: it may still have to hear, or have failed to, where the user belongs. */
function NoAdministrator({ userRef }: { userRef: string }) {
  const dispatch = useAppDispatch();
  const areMembershipsKnown = useAppSelector(selectAreMembershipsKnown);
  const load = useLatestAnswer(
    () => dispatch(fetchMembershipsMyGet({ userRef })),
    areMembershipsKnown ? undefined : { userRef },
  );
  if (areMembershipsKnown) return <PageBodyErrorNoPermission />;
  return (
    <PageLadder load={{ ...load, isRefreshing: false }} record={undefined}>
      {() => null}
    </PageLadder>
  );
}

function Notifications() {
  const dispatch = useAppDispatch();
  const { load, notifications, hasNextPage, nextPage, refresh } = useNotificationList();

  useEffect(() => {
    // So that the settings open at once; their own page asks again.
    dispatch(fetchNotificationsSettingsGet()).catch(() => undefined);
  }, []);

  return (
    <PageLadder load={load} record={notifications}>
      {(shown) => (
        <FlatListSafeArea
          data={shown}
          keyExtractor={({ id }) => id}
          renderRow={({ item }) => <NotificationRow notification={item} />}
          onRefresh={refresh}
          refreshing={load.isRefreshing}
          onEndReached={nextPage.loadNext}
          ListEmptyComponent={<NoNotifications />}
          ListFooterComponent={hasNextPage ? <ListFooterLoading {...nextPage} /> : null}
        />
      )}
    </PageLadder>
  );
}

function NoNotifications() {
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
