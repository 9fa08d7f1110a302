import type { Activity } from '@/data/records/activity';
import { getPageLink } from '@/ui/navigation/getPageLink';

/** Query parameters for the page of a post, to scroll to the comments or focus the input when it opens. */
export type ActivityQueryParameter = 'scrollToComments' | 'focusNewComment';

export const getActivityLink = ({ id, organizationRef }: Activity, filter?: ActivityQueryParameter) =>
  getPageLink(
    '/suite/organizations/:organizationId/feed/activities/:activityId',
    { organizationId: organizationRef, activityId: id },
    filter && { [filter]: true },
  );
