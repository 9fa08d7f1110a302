import type { DetailedStatistics } from '@/data/records/statistics';
import { createScreen, createScreenWithProps } from '@/ui/navigation/createScreen';

const createDetailsPage = (area: keyof DetailedStatistics) =>
  createScreenWithProps(() => import('./pages/PageOrganizationAnalyticsDetails'), { area });

export const pages = {
  '/suite/organizations/:organizationId/analytics/benefits': createDetailsPage('benefits'),
  '/suite/organizations/:organizationId/analytics/community': createDetailsPage('community'),
  '/suite/organizations/:organizationId/analytics/desks': createDetailsPage('desks'),
  '/suite/organizations/:organizationId/analytics/events': createDetailsPage('events'),
  '/suite/organizations/:organizationId/analytics/feed': createDetailsPage('feed'),
  '/suite/organizations/:organizationId/analytics/invoices': createDetailsPage('invoices'),
  '/suite/organizations/:organizationId/analytics/occupancy': createScreen(
    () => import('./pages/PageOrganizationAnalyticsOccupancy'),
  ),
  '/suite/organizations/:organizationId/analytics/payments': createDetailsPage('payments'),
  '/suite/organizations/:organizationId/analytics/rooms': createDetailsPage('rooms'),
  '/suite/organizations/:organizationId/analytics/shop': createDetailsPage('shop'),
  '/suite/organizations/:organizationId/analytics/subscriptions': createDetailsPage('subscriptions'),
  '/suite/organizations/:organizationId/analytics/support': createDetailsPage('support'),
  '/suite/organizations/:organizationId/analytics/visitors': createDetailsPage('visitors'),
  '/suite/organizations/:organizationId/analytics': createScreen(() => import('./pages/PageOrganizationAnalyticsMain')),
};

export const modals = {
  ModalOrganizationAnalyticsReportCreate: createScreen(() => import('./modals/ModalOrganizationAnalyticsReportCreate')),
};
