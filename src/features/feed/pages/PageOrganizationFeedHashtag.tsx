import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { hasMembershipRoleFeedAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/screen';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageLadder } from '@/ui/pages/PageLadder';
import { FeedActivityList } from '../sections/FeedActivityList';
import { useFeed } from '../sections/useFeed';

/** The posts of a location that bear a hashtag. */
export default function PageOrganizationFeedHashtag({
  route,
}: PageProps<'/suite/organizations/:organizationId/feed/hashtag/:hashtag'>) {
  const { hashtag } = route.params;
  useTrackAmplitudePageOpenEvent('Feed Hashtag Opened');
  const intl = useIntl();
  const { organization, roleType } = usePlace();
  const { list, activities } = useFeed(hashtag);

  return (
    <>
      <HeaderForPages titleText={`#${hashtag}`} />
      <PageLadder load={list} record={activities} hasAccess={hasMembershipRoleFeedAccess(roleType, organization)}>
        {() => (
          <FeedActivityList
            activities={activities}
            list={list}
            ListEmptyComponent={
              <PageBodyNoData
                title={intl.formatMessage({
                  id: 'suite-page-organization-stream-main-empty',
                  defaultMessage: 'No Posts',
                })}
                text={intl.formatMessage({
                  defaultMessage: 'All posts with the selected hashtag will show up here.',
                })}
              />
            }
          />
        )}
      </PageLadder>
    </>
  );
}
