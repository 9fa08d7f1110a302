import { useIntl } from 'react-intl';
import { hasMembershipRoleFeedAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { FeedActivityList } from '../sections/FeedActivityList';
import { useFeed } from '../sections/useFeed';

/** The posts of a location with a certain hashtag. */
export default function PageOrganizationFeedHashtag({
  route,
}: PageProps<'/suite/organizations/:organizationId/feed/hashtag/:hashtag'>) {
  const { hashtag } = route.params;
  useTrackAmplitudePageOpenEvent('Feed Hashtag Opened');
  const intl = useIntl();
  const { organization, roleType } = useOrganizationContext();
  const { list, activities } = useFeed(hashtag);

  return (
    <>
      <HeaderForPages titleText={`#${hashtag}`} />
      <PageLoadGate load={list} record={activities} hasAccess={hasMembershipRoleFeedAccess(roleType, organization)}>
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
      </PageLoadGate>
    </>
  );
}
