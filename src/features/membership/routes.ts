import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/membership/company/plan': screen(
    () => import('./pages/PageOrganizationMembershipCompanyPlan'),
  ),
  '/suite/organizations/:organizationId/membership/company/profile': screen(
    () => import('./pages/PageOrganizationMembershipCompanyProfile'),
  ),
  '/suite/organizations/:organizationId/membership/company/settings': screen(
    () => import('./pages/PageOrganizationMembershipCompanySettings'),
  ),
  '/suite/organizations/:organizationId/membership/member/plan': screen(
    () => import('./pages/PageOrganizationMembershipUserPlan'),
  ),
  '/suite/organizations/:organizationId/membership/member/printers': screen(
    () => import('./pages/PageOrganizationMembershipPrintedPages'),
  ),
  '/suite/organizations/:organizationId/membership/member/settings': screen(
    () => import('./pages/PageOrganizationMembershipUserSettings'),
  ),
  '/suite/organizations/:organizationId/membership/plans/:planId': screen(
    () => import('./pages/PageOrganizationMembershipPlanDetails'),
  ),
  '/suite/organizations/:organizationId/membership': screen(() => import('./pages/PageOrganizationMembershipMain')),
};
