import { useRef } from 'react';
import { useIntl } from 'react-intl';
import type { FlatList } from 'react-native';
import { hasMembershipRoleFeedAccess, hasMembershipRoleFeedPostPermission } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchBadgeFeedActivitiesDismiss } from '@/data/calls/badges';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClearBadges } from '@/data/hooks/useClearBadges';
import type { Activity } from '@/data/records/activity';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { FAB } from '@/ui/fab/FAB';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useRequireSignIn } from '@/ui/navigation/useRequireSignIn';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { FeedActivityList } from '../sections/FeedActivityList';
import { useFeed } from '../sections/useFeed';

export default function PageOrganizationFeedMain() {
  useTrackAmplitudePageOpenEvent('Feed Opened');
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType } = useOrganizationContext();
  const organizationId = organization.id;
  const { list, activities } = useFeed();
  const scroller = useRef<FlatList<Activity>>(null);
  useClearBadges(fetchBadgeFeedActivitiesDismiss, { organizationId }, list);

  const showNewest = () => {
    scroller.current?.scrollToOffset({ offset: 0 });
    list.reload();
  };
  const create = useRequireSignIn(() =>
    navigation.navigate('ModalOrganizationFeedActivityCreate', { organizationId, onCreated: showNewest }),
  );
  const mayPost = hasMembershipRoleFeedPostPermission(roleType, organization);
  const createLabel = intl.formatMessage({
    id: 'suite-page-organization-stream-main-button-activity-create',
    defaultMessage: 'Create Post',
  });

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Feed' })} />
      <PageLoadGate load={list} record={activities} hasAccess={hasMembershipRoleFeedAccess(roleType, organization)}>
        {() => (
          <>
            <FAB visible={mayPost} icon="create" label={createLabel} onPress={create} />
            <FeedActivityList
              ref={scroller}
              activities={activities}
              list={list}
              ListEmptyComponent={
                <PageBodyNoData
                  title={intl.formatMessage({
                    id: 'suite-page-organization-stream-main-empty',
                    defaultMessage: 'No Posts',
                  })}
                  text={
                    mayPost ? intl.formatMessage({ defaultMessage: 'Share something with your community.' }) : undefined
                  }
                  button={
                    mayPost && (
                      <ButtonBigWrapper>
                        <ButtonBigPrimary label={createLabel} onTap={create} />
                      </ButtonBigWrapper>
                    )
                  }
                />
              }
            />
          </>
        )}
      </PageLoadGate>
    </>
  );
}
