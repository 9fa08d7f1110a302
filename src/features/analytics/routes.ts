import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations/:organizationId/analytics/benefits': placeholder('PageOrganizationAnalyticsBenefits'),
  '/suite/organizations/:organizationId/analytics/community': placeholder('PageOrganizationAnalyticsCommunity'),
  '/suite/organizations/:organizationId/analytics/desks': placeholder('PageOrganizationAnalyticsDesks'),
  '/suite/organizations/:organizationId/analytics/events': placeholder('PageOrganizationAnalyticsEvents'),
  '/suite/organizations/:organizationId/analytics/feed': placeholder('PageOrganizationAnalyticsFeed'),
  '/suite/organizations/:organizationId/analytics/invoices': placeholder('PageOrganizationAnalyticsInvoices'),
  '/suite/organizations/:organizationId/analytics/occupancy': placeholder('PageOrganizationAnalyticsOccupancy', {}),
  '/suite/organizations/:organizationId/analytics/payments': placeholder('PageOrganizationAnalyticsPayments'),
  '/suite/organizations/:organizationId/analytics/rooms': placeholder('PageOrganizationAnalyticsRooms'),
  '/suite/organizations/:organizationId/analytics/shop': placeholder('PageOrganizationAnalyticsShop'),
  '/suite/organizations/:organizationId/analytics/subscriptions': placeholder('PageOrganizationAnalyticsSubscriptions'),
  '/suite/organizations/:organizationId/analytics/support': placeholder('PageOrganizationAnalyticsSupport'),
  '/suite/organizations/:organizationId/analytics/visitors': placeholder('PageOrganizationAnalyticsVisitors'),
  '/suite/organizations/:organizationId/analytics': placeholder('PageOrganizationAnalyticsMain'),
};

export const modals = {
  ModalOrganizationAnalyticsReportCreate: placeholder('ModalOrganizationAnalyticsReportCreate'),
};
