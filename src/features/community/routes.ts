import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/community/companies/:companyId': screen(
    () => import('./pages/PageOrganizationCommunityCompanyMain'),
  ),
  '/suite/organizations/:organizationId/community/nonmembers': screen(
    () => import('./pages/PageOrganizationCommunityNonmembers'),
    {},
  ),
  '/suite/organizations/:organizationId/community/requests/:membershipRequestId': screen(
    () => import('./pages/PageOrganizationCommunityRequest'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/benefit_applications': screen(
    () => import('./pages/PageOrganizationCommunityUserBenefitApplications'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/desk_bookings': screen(
    () => import('./pages/PageOrganizationCommunityUserDeskBookingHistory'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/event_passes': screen(
    () => import('./pages/PageOrganizationCommunityUserEventPasses'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/printers': screen(
    () => import('./pages/PageOrganizationCommunityUserPrintedPages'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/room_bookings': screen(
    () => import('./pages/PageOrganizationCommunityUserRoomBookingHistory'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/orders': screen(
    () => import('./pages/PageOrganizationCommunityUserServiceApplications'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId': screen(
    () => import('./pages/PageOrganizationCommunityUserMain'),
  ),
  '/suite/organizations/:organizationId/community': screen(() => import('./pages/PageOrganizationCommunityMain'), {}),
};

export const modals = {
  ModalMembershipCompanyRequestCreate: screen(() => import('./modals/ModalMembershipCompanyRequestCreate')),
  ModalMembershipCompanyRequestDetails: screen(() => import('./modals/ModalMembershipCompanyRequestDetails')),
  ModalOrganizationCommunityCompanyCreate: screen(() => import('./modals/ModalOrganizationCommunityCompanyCreate')),
  ModalOrganizationCommunityCompanyMembersAdd: screen(
    () => import('./modals/ModalOrganizationCommunityCompanyMembersAdd'),
  ),
  ModalOrganizationCommunityCompanySettings: screen(() => import('./modals/ModalOrganizationCommunityCompanySettings')),
  ModalOrganizationCommunityUserCompanySelect: screen(
    () => import('./modals/ModalOrganizationCommunityUserCompanySelect'),
  ),
  ModalOrganizationCommunityUserInvite: screen(() => import('./modals/ModalOrganizationCommunityUserInvite')),
  ModalOrganizationCommunityUserSettings: screen(() => import('./modals/ModalOrganizationCommunityUserSettings')),
  ModalOrganizationUserRequestToJoin: screen(() => import('./modals/ModalOrganizationUserRequestToJoin')),
};
