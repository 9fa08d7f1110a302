import { screen } from '@/ui/navigation/screen';

const details = screen(() => import('./pages/PageOrganizationAnalyticsDetails'));

export const pages = {
  '/suite/organizations/:organizationId/analytics/benefits': details,
  '/suite/organizations/:organizationId/analytics/community': details,
  '/suite/organizations/:organizationId/analytics/desks': details,
  '/suite/organizations/:organizationId/analytics/events': details,
  '/suite/organizations/:organizationId/analytics/feed': details,
  '/suite/organizations/:organizationId/analytics/invoices': details,
  '/suite/organizations/:organizationId/analytics/occupancy': screen(
    () => import('./pages/PageOrganizationAnalyticsOccupancy'),
  ),
  '/suite/organizations/:organizationId/analytics/payments': details,
  '/suite/organizations/:organizationId/analytics/rooms': details,
  '/suite/organizations/:organizationId/analytics/shop': details,
  '/suite/organizations/:organizationId/analytics/subscriptions': details,
  '/suite/organizations/:organizationId/analytics/support': details,
  '/suite/organizations/:organizationId/analytics/visitors': details,
  '/suite/organizations/:organizationId/analytics': screen(() => import('./pages/PageOrganizationAnalyticsMain')),
};

export const modals = {
  ModalOrganizationAnalyticsReportCreate: screen(() => import('./modals/ModalOrganizationAnalyticsReportCreate')),
};
