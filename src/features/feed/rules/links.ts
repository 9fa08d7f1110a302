import type { Activity } from '@/data/records/activity';
import { pageLink } from '@/ui/navigation/pageLink';

/** What the page of a post does when it opens. */
export type ActivityFilter = 'scrollToComments' | 'focusNewComment';

export const getActivityLink = ({ id, organizationRef }: Activity, filter?: ActivityFilter) =>
  pageLink(
    '/suite/organizations/:organizationId/feed/activities/:activityId',
    { organizationId: organizationRef, activityId: id },
    filter && { [filter]: true },
  );
