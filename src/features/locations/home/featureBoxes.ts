import { defineMessage, type MessageDescriptor } from 'react-intl';
import {
  hasMembershipRoleAccessKisiAccess,
  hasMembershipRoleBenefitsAccess,
  hasMembershipRoleCommunityAccess,
  hasMembershipRoleDesksAccess,
  hasMembershipRoleEventsAccess,
  hasMembershipRoleFeedAccess,
  hasMembershipRoleMembershipAccess,
  hasMembershipRoleRoomsAccess,
  hasMembershipRoleShopAccess,
  hasMembershipRoleSupportAccess,
  hasMembershipRoleVisitorsAccess,
} from '@/data/access/access';
import {
  BADGE_TYPE_ACTIVITY,
  BADGE_TYPE_BENEFIT,
  BADGE_TYPE_EVENT,
  BADGE_TYPE_MEMBERSHIP_REQUEST,
  BADGE_TYPE_PRODUCT,
  BADGE_TYPE_TICKET,
  BADGE_TYPE_VISIT_REQUEST,
  type BadgeType,
} from '@/data/records/badge';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import type { PagePattern } from '@/ui/navigation/pages';

interface FeatureBoxOptions {
  page: Extract<PagePattern, `/suite/organizations/:organizationId/${string}`>;
  label: MessageDescriptor;
  icon: MaterialIconName;
  hasAccess: typeof hasMembershipRoleMembershipAccess;
  /** Shown to all users with a membership record, even if they have no access, because it contains their payments. */
  hasOwnPayments?: boolean;
  /** Type of badges that are counted in the box. */
  badgeType?: BadgeType;
  /** Shows a dot instead of the number of badges. */
  isBadgeDot?: boolean;
}

/** Features of a location, in the order of the home page. */
export const featureBoxes = [
  {
    page: '/suite/organizations/:organizationId/rooms',
    label: defineMessage({ defaultMessage: 'Rooms' }),
    icon: 'meeting-room',
    hasAccess: hasMembershipRoleRoomsAccess,
  },
  {
    page: '/suite/organizations/:organizationId/desks',
    label: defineMessage({ defaultMessage: 'Desks' }),
    icon: 'event-seat',
    hasAccess: hasMembershipRoleDesksAccess,
  },
  {
    page: '/suite/organizations/:organizationId/membership',
    label: defineMessage({ defaultMessage: 'Membership' }),
    icon: 'person-outline',
    hasAccess: hasMembershipRoleMembershipAccess,
    hasOwnPayments: true,
  },
  {
    page: '/suite/organizations/:organizationId/community',
    label: defineMessage({ defaultMessage: 'Community' }),
    icon: 'people-outline',
    hasAccess: hasMembershipRoleCommunityAccess,
    badgeType: BADGE_TYPE_MEMBERSHIP_REQUEST,
  },
  {
    page: '/suite/organizations/:organizationId/feed',
    label: defineMessage({ defaultMessage: 'Feed' }),
    icon: 'mms',
    hasAccess: hasMembershipRoleFeedAccess,
    badgeType: BADGE_TYPE_ACTIVITY,
  },
  {
    page: '/suite/organizations/:organizationId/events',
    label: defineMessage({ defaultMessage: 'Events' }),
    icon: 'confirmation-number',
    hasAccess: hasMembershipRoleEventsAccess,
    badgeType: BADGE_TYPE_EVENT,
    isBadgeDot: true,
  },
  {
    page: '/suite/organizations/:organizationId/shop',
    label: defineMessage({ defaultMessage: 'Shop' }),
    icon: 'work-outline',
    hasAccess: hasMembershipRoleShopAccess,
    badgeType: BADGE_TYPE_PRODUCT,
    isBadgeDot: true,
  },
  {
    page: '/suite/organizations/:organizationId/benefits',
    label: defineMessage({ defaultMessage: 'Benefits' }),
    icon: 'loyalty',
    hasAccess: hasMembershipRoleBenefitsAccess,
    badgeType: BADGE_TYPE_BENEFIT,
    isBadgeDot: true,
  },
  {
    page: '/suite/organizations/:organizationId/visitors',
    label: defineMessage({ defaultMessage: 'Visitors' }),
    icon: 'badge',
    hasAccess: hasMembershipRoleVisitorsAccess,
    badgeType: BADGE_TYPE_VISIT_REQUEST,
  },
  {
    page: '/suite/organizations/:organizationId/access',
    label: defineMessage({ defaultMessage: 'Access' }),
    icon: 'lock',
    hasAccess: hasMembershipRoleAccessKisiAccess,
  },
  {
    page: '/suite/organizations/:organizationId/support',
    label: defineMessage({ defaultMessage: 'Support' }),
    icon: 'live-help',
    hasAccess: hasMembershipRoleSupportAccess,
    badgeType: BADGE_TYPE_TICKET,
  },
] as const satisfies FeatureBoxOptions[];

export type FeatureBox = FeatureBoxOptions & Pick<(typeof featureBoxes)[number], 'page'>;
