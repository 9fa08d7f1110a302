import { INTEGRATION_SERVICES, type IntegrationService, integrationServices } from '@/data/records/integrationServices';

/**
 * Path patterns of all pages. The pattern of a page is also its route name in the navigator. The first match wins, so
 * put longer patterns before their prefixes, and fixed segments before parameters.
 */
export const PATTERNS_ACCOUNT = [
  '/suite/account/benefit_applications',
  '/suite/account/desk_bookings',
  '/suite/account/event_passes',
  '/suite/account/security',
  '/suite/account/room_bookings',
  '/suite/account/orders',
] as const;

export const PATTERNS_NOTIFICATIONS = ['/suite/notifications/settings'] as const;

export const PATTERNS_CHATS = ['/suite/chats/:userId'] as const;

/** Returns the pattern of an integration's settings page. */
export const getIntegrationPage = (service: IntegrationService) =>
  `/suite/organizations/:organizationId/settings/integrations/${integrationServices[service].slug}` as const;

export const PATTERNS_LOCATIONS = [
  '/suite/organizations/:organizationId/access',
  '/suite/organizations/:organizationId/analytics/benefits',
  '/suite/organizations/:organizationId/analytics/community',
  '/suite/organizations/:organizationId/analytics/desks',
  '/suite/organizations/:organizationId/analytics/events',
  '/suite/organizations/:organizationId/analytics/feed',
  '/suite/organizations/:organizationId/analytics/invoices',
  '/suite/organizations/:organizationId/analytics/occupancy',
  '/suite/organizations/:organizationId/analytics/rooms',
  '/suite/organizations/:organizationId/analytics/payments',
  '/suite/organizations/:organizationId/analytics/shop',
  '/suite/organizations/:organizationId/analytics/subscriptions',
  '/suite/organizations/:organizationId/analytics/support',
  '/suite/organizations/:organizationId/analytics/visitors',
  '/suite/organizations/:organizationId/analytics',
  '/suite/organizations/:organizationId/benefits/applications',
  '/suite/organizations/:organizationId/benefits/benefit/:benefitId',
  '/suite/organizations/:organizationId/benefits/:benefitCategoryId',
  '/suite/organizations/:organizationId/benefits',
  '/suite/organizations/:organizationId/community/bills/:billId',
  '/suite/organizations/:organizationId/community/companies/:companyId/bills',
  '/suite/organizations/:organizationId/community/companies/:companyId/credits',
  '/suite/organizations/:organizationId/community/companies/:companyId/day_passes',
  '/suite/organizations/:organizationId/community/companies/:companyId/payments',
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/credits',
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/day_passes',
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/money',
  '/suite/organizations/:organizationId/community/companies/:companyId',
  '/suite/organizations/:organizationId/community/nonmembers',
  '/suite/organizations/:organizationId/community/requests/:membershipRequestId',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/benefit_applications',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/bills',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/credits',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/day_passes',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/desk_bookings',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/event_passes',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/payments',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/printers',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/room_bookings',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/orders',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/credits',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/day_passes',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/money',
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId',
  '/suite/organizations/:organizationId/community',
  '/suite/organizations/:organizationId/desks/booking/:deskBookingId',
  '/suite/organizations/:organizationId/desks/:deskId',
  '/suite/organizations/:organizationId/desks',
  '/suite/organizations/:organizationId/events/ticket/:eventUserId',
  '/suite/organizations/:organizationId/events/:eventId',
  '/suite/organizations/:organizationId/events',
  '/suite/organizations/:organizationId/feed/activities/:activityId',
  '/suite/organizations/:organizationId/feed/hashtag/:hashtag',
  '/suite/organizations/:organizationId/feed',
  '/suite/organizations/:organizationId/information/guide/:guideId',
  '/suite/organizations/:organizationId/information',
  '/suite/organizations/:organizationId/membership/bills/:billId',
  '/suite/organizations/:organizationId/membership/company/bills',
  '/suite/organizations/:organizationId/membership/company/credits',
  '/suite/organizations/:organizationId/membership/company/day_passes',
  '/suite/organizations/:organizationId/membership/company/plan',
  '/suite/organizations/:organizationId/membership/company/payments',
  '/suite/organizations/:organizationId/membership/company/profile',
  '/suite/organizations/:organizationId/membership/company/settings',
  '/suite/organizations/:organizationId/membership/company/transactions/credits',
  '/suite/organizations/:organizationId/membership/company/transactions/day_passes',
  '/suite/organizations/:organizationId/membership/company/transactions/money',
  '/suite/organizations/:organizationId/membership/member/bills',
  '/suite/organizations/:organizationId/membership/member/credits',
  '/suite/organizations/:organizationId/membership/member/day_passes',
  '/suite/organizations/:organizationId/membership/member/plan',
  '/suite/organizations/:organizationId/membership/member/payments',
  '/suite/organizations/:organizationId/membership/member/printers',
  '/suite/organizations/:organizationId/membership/member/settings',
  '/suite/organizations/:organizationId/membership/member/transactions/credits',
  '/suite/organizations/:organizationId/membership/member/transactions/day_passes',
  '/suite/organizations/:organizationId/membership/member/transactions/money',
  '/suite/organizations/:organizationId/membership/plans/:planId',
  '/suite/organizations/:organizationId/membership',
  '/suite/organizations/:organizationId/rooms/booking/:bookingId',
  '/suite/organizations/:organizationId/rooms/:roomId',
  '/suite/organizations/:organizationId/rooms',
  '/suite/organizations/:organizationId/shop/orders',
  '/suite/organizations/:organizationId/shop/product/:productId',
  '/suite/organizations/:organizationId/shop/:productCategoryId',
  '/suite/organizations/:organizationId/shop',
  '/suite/organizations/:organizationId/settings/benefits',
  '/suite/organizations/:organizationId/settings/community',
  '/suite/organizations/:organizationId/settings/credits',
  '/suite/organizations/:organizationId/settings/desks',
  '/suite/organizations/:organizationId/settings/events',
  '/suite/organizations/:organizationId/settings/feed',
  '/suite/organizations/:organizationId/settings/general',
  ...INTEGRATION_SERVICES.map(getIntegrationPage),
  '/suite/organizations/:organizationId/settings/plans',
  '/suite/organizations/:organizationId/settings/rooms',
  '/suite/organizations/:organizationId/settings/shop',
  '/suite/organizations/:organizationId/settings/support',
  '/suite/organizations/:organizationId/settings/visitors',
  '/suite/organizations/:organizationId/settings',
  '/suite/organizations/:organizationId/support/:ticketId',
  '/suite/organizations/:organizationId/support',
  '/suite/organizations/:organizationId/visitors/all',
  '/suite/organizations/:organizationId/visitors/contacts/:contactId',
  '/suite/organizations/:organizationId/visitors/requests/:visitRequestId',
  '/suite/organizations/:organizationId/visitors/:visitId',
  '/suite/organizations/:organizationId/visitors',
  '/suite/profile/:userId',
] as const;

/** The tabs, each with its first page and the pages that open above it. Links are matched in this order. */
export const TABS = {
  TabAccount: { home: '/suite/account', patterns: PATTERNS_ACCOUNT },
  TabNotifications: { home: '/suite/notifications', patterns: PATTERNS_NOTIFICATIONS },
  TabChats: { home: '/suite/chats', patterns: PATTERNS_CHATS },
  TabLocations: { home: '/suite/organizations', patterns: PATTERNS_LOCATIONS },
} as const;

export type TabName = keyof typeof TABS;
export type PagePattern<Tab extends TabName = TabName> = {
  [Name in Tab]: (typeof TABS)[Name]['home'] | (typeof TABS)[Name]['patterns'][number];
}[Tab];

type ParameterName<Pattern extends string> = Pattern extends `${string}:${infer Name}/${infer Rest}`
  ? Name | ParameterName<Rest>
  : Pattern extends `${string}:${infer Name}`
    ? Name
    : never;

/** The parameters in the path of a page, such as `{ organizationId, roomId }`. */
export type PathParameters<Pattern extends PagePattern, Value = string> = Record<ParameterName<Pattern>, Value>;
