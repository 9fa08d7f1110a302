import type { IntlShape } from 'react-intl';
import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { getVisibilityLabelAccusative, getVisibilityLabelDative } from '@/data/access/visibilityLabels';
import { ADMIN_ROLE_TYPE, MEMBER_NETWORK_ROLE_TYPE, MEMBER_ROLE_TYPE, type RoleType } from '@/data/records/membership';
import {
  VISIBILITY_TYPE_ADMINS,
  VISIBILITY_TYPE_MEMBERS,
  VISIBILITY_TYPE_NETWORK_MEMBERS,
  VISIBILITY_TYPE_PUBLIC,
} from '@/data/records/visibility';

/** The narrowest visibility that includes each role. */
const visibilitiesByRole = {
  [ADMIN_ROLE_TYPE]: VISIBILITY_TYPE_ADMINS,
  [MEMBER_ROLE_TYPE]: VISIBILITY_TYPE_MEMBERS,
  [MEMBER_NETWORK_ROLE_TYPE]: VISIBILITY_TYPE_NETWORK_MEMBERS,
};

/** Returns a warning if the user for whom a ticket is created won't be able to see it. */
export function getRequesterWarning(
  intl: IntlShape,
  roleType: RoleType | undefined,
  supportVisibilityType: string | undefined,
): string | undefined {
  const supportVisibility = getVisibilityLabelAccusative(intl, supportVisibilityType);
  if (!supportVisibility || hasMembershipVisibilityAccess(roleType, supportVisibilityType)) return undefined;
  const userVisibility = getVisibilityLabelDative(
    intl,
    roleType ? visibilitiesByRole[roleType] : VISIBILITY_TYPE_PUBLIC,
  );
  return intl.formatMessage(
    {
      defaultMessage:
        'The ticket is not visible to the {userVisibility} because the entire page is limited to {supportVisibility}.',
    },
    { userVisibility, supportVisibility },
  );
}
