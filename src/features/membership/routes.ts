import { createScreen } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/membership/company/plan': createScreen(
    () => import('./pages/PageOrganizationMembershipCompanyPlan'),
  ),
  '/suite/organizations/:organizationId/membership/company/profile': createScreen(
    () => import('./pages/PageOrganizationMembershipCompanyProfile'),
  ),
  '/suite/organizations/:organizationId/membership/company/settings': createScreen(
    () => import('./pages/PageOrganizationMembershipCompanySettings'),
  ),
  '/suite/organizations/:organizationId/membership/member/plan': createScreen(
    () => import('./pages/PageOrganizationMembershipUserPlan'),
  ),
  '/suite/organizations/:organizationId/membership/member/printers': createScreen(
    () => import('./pages/PageOrganizationMembershipPrintedPages'),
  ),
  '/suite/organizations/:organizationId/membership/member/settings': createScreen(
    () => import('./pages/PageOrganizationMembershipUserSettings'),
  ),
  '/suite/organizations/:organizationId/membership/plans/:planId': createScreen(
    () => import('./pages/PageOrganizationMembershipPlanDetails'),
  ),
  '/suite/organizations/:organizationId/membership': createScreen(
    () => import('./pages/PageOrganizationMembershipMain'),
  ),
};
