import type { Activity } from '@/data/records/activity';
import { getPageLink } from '@/ui/navigation/getPageLink';

/** What the page of a post does when it opens. */
export type ActivityFilter = 'scrollToComments' | 'focusNewComment';

export const getActivityLink = ({ id, organizationRef }: Activity, filter?: ActivityFilter) =>
  getPageLink(
    '/suite/organizations/:organizationId/feed/activities/:activityId',
    { organizationId: organizationRef, activityId: id },
    filter && { [filter]: true },
  );
