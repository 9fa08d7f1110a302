import {
  BADGE_TYPE_ACTIVITY,
  BADGE_TYPE_MEMBERSHIP_REQUEST,
  BADGE_TYPE_TICKET,
  BADGE_TYPE_VISIT_REQUEST,
  type BadgeType,
} from '@/data/records/badge';
import {
  hasMembershipRoleFeedAccess,
  hasMembershipRoleSupportAccess,
  hasMembershipRoleVisitorsAccess,
  isMembershipRoleTypeAdmin,
} from './access';

/**
 * Access rules for the badges that the "Locations" tab counts. Users without access couldn't open the record to clear
 * its badge.
 */
export const accessRulesByBadgeType: Partial<Record<BadgeType, typeof hasMembershipRoleFeedAccess>> = {
  [BADGE_TYPE_ACTIVITY]: hasMembershipRoleFeedAccess,
  [BADGE_TYPE_MEMBERSHIP_REQUEST]: isMembershipRoleTypeAdmin,
  [BADGE_TYPE_TICKET]: hasMembershipRoleSupportAccess,
  [BADGE_TYPE_VISIT_REQUEST]: hasMembershipRoleVisitorsAccess,
};
