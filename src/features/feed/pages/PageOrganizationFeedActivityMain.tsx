import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { hasMembershipRoleFeedAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchBadgeFeedActivityDismiss } from '@/data/calls/badges';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClearBadges } from '@/data/hooks/useClearBadges';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorActivityInRoute, useSelectorComments } from '@/data/selectors/activities';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import type { PageScrollHandle } from '@/ui/pages/usePageViewport';
import { fetchActivityGet } from '../api/fetchActivityGet';
import { fetchCommentsGet } from '../api/fetchCommentsGet';
import type { ActivityQueryParameter } from '../rules/links';
import { FeedActivityMain } from '../sections/FeedActivityMain';
import { useActivityActions } from '../sections/useActivityActions';
import { useCommentForm } from '../sections/useCommentForm';

export default function PageOrganizationFeedActivityMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/feed/activities/:activityId', ActivityQueryParameter>) {
  const { activityId, organizationId, ...filters } = route.params;
  useTrackAmplitudePageOpenEvent('Feed Activity Opened');
  const intl = useIntl();
  const { organization, roleType } = useOrganizationContext();
  const load = useLoad(fetchActivityGet, { activityId });
  const activity = useSelectorActivityInRoute();
  const commentsLoad = useLoad(fetchCommentsGet, { activityId });
  const comments = useSelectorComments(activityId);
  const page = useRef<PageScrollHandle>(null);
  const { isDeleting, share, pin, edit, report, remove } = useActivityActions(activity, useCloseScreen());
  useClearBadges(fetchBadgeFeedActivityDismiss, { activityId }, load);

  // Outside `PageLoadGate`, so that the comment isn't lost if signing in unmounts the content of the page.
  const form = useCommentForm({
    activityId,
    organizationId,
    onSent: () => page.current?.scrollTo('end'),
  });

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Feed Post' })}
        rightButtons={[...remove, ...report, ...edit, ...pin, ...share]}
      />
      {isDeleting ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={load}
          record={activity}
          hasAccess={hasMembershipRoleFeedAccess(roleType, organization)}
          notFoundText={intl.formatMessage({ defaultMessage: 'The post does not exist or was deleted.' })}
          notFoundReturnHref={getPageLink('/suite/organizations/:organizationId/feed', { organizationId })}
        >
          {(shown) => (
            <FeedActivityMain
              activity={shown}
              comments={comments}
              areCommentsLoading={commentsLoad.isLoading || commentsLoad.isRefreshing}
              form={form}
              page={page}
              filters={filters}
              refreshing={load.isRefreshing}
              onRefresh={() => {
                load.reload();
                commentsLoad.reload();
              }}
            />
          )}
        </PageLoadGate>
      )}
    </>
  );
}
