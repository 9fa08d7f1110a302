import type { DetailedFigures } from '@/data/records/figures';
import { screen, screenFor } from '@/ui/navigation/screen';

const details = (area: keyof DetailedFigures) =>
  screenFor(() => import('./pages/PageOrganizationAnalyticsDetails'), { area });

export const pages = {
  '/suite/organizations/:organizationId/analytics/benefits': details('benefits'),
  '/suite/organizations/:organizationId/analytics/community': details('community'),
  '/suite/organizations/:organizationId/analytics/desks': details('desks'),
  '/suite/organizations/:organizationId/analytics/events': details('events'),
  '/suite/organizations/:organizationId/analytics/feed': details('feed'),
  '/suite/organizations/:organizationId/analytics/invoices': details('invoices'),
  '/suite/organizations/:organizationId/analytics/occupancy': screen(
    () => import('./pages/PageOrganizationAnalyticsOccupancy'),
  ),
  '/suite/organizations/:organizationId/analytics/payments': details('payments'),
  '/suite/organizations/:organizationId/analytics/rooms': details('rooms'),
  '/suite/organizations/:organizationId/analytics/shop': details('shop'),
  '/suite/organizations/:organizationId/analytics/subscriptions': details('subscriptions'),
  '/suite/organizations/:organizationId/analytics/support': details('support'),
  '/suite/organizations/:organizationId/analytics/visitors': details('visitors'),
  '/suite/organizations/:organizationId/analytics': screen(() => import('./pages/PageOrganizationAnalyticsMain')),
};

export const modals = {
  ModalOrganizationAnalyticsReportCreate: screen(() => import('./modals/ModalOrganizationAnalyticsReportCreate')),
};
