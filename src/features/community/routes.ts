import { createScreen } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/community/companies/:companyId': createScreen(
    () => import('./pages/PageOrganizationCommunityCompanyMain'),
  ),
  '/suite/organizations/:organizationId/community/nonmembers': createScreen(
    () => import('./pages/PageOrganizationCommunityNonmembers'),
    {},
  ),
  '/suite/organizations/:organizationId/community/requests/:membershipRequestId': createScreen(
    () => import('./pages/PageOrganizationCommunityRequest'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/benefit_applications': createScreen(
    () => import('./pages/PageOrganizationCommunityUserBenefitApplications'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/desk_bookings': createScreen(
    () => import('./pages/PageOrganizationCommunityUserDeskBookingHistory'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/event_passes': createScreen(
    () => import('./pages/PageOrganizationCommunityUserEventPasses'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/printers': createScreen(
    () => import('./pages/PageOrganizationCommunityUserPrintedPages'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/room_bookings': createScreen(
    () => import('./pages/PageOrganizationCommunityUserRoomBookingHistory'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/orders': createScreen(
    () => import('./pages/PageOrganizationCommunityUserServiceApplications'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId': createScreen(
    () => import('./pages/PageOrganizationCommunityUserMain'),
  ),
  '/suite/organizations/:organizationId/community': createScreen(
    () => import('./pages/PageOrganizationCommunityMain'),
    {},
  ),
};

export const modals = {
  ModalMembershipCompanyRequestCreate: createScreen(() => import('./modals/ModalMembershipCompanyRequestCreate')),
  ModalMembershipCompanyRequestDetails: createScreen(() => import('./modals/ModalMembershipCompanyRequestDetails')),
  ModalOrganizationCommunityCompanyCreate: createScreen(
    () => import('./modals/ModalOrganizationCommunityCompanyCreate'),
  ),
  ModalOrganizationCommunityCompanyMembersAdd: createScreen(
    () => import('./modals/ModalOrganizationCommunityCompanyMembersAdd'),
  ),
  ModalOrganizationCommunityCompanySettings: createScreen(
    () => import('./modals/ModalOrganizationCommunityCompanySettings'),
  ),
  ModalOrganizationCommunityUserCompanySelect: createScreen(
    () => import('./modals/ModalOrganizationCommunityUserCompanySelect'),
  ),
  ModalOrganizationCommunityUserInvite: createScreen(() => import('./modals/ModalOrganizationCommunityUserInvite')),
  ModalOrganizationCommunityUserSettings: createScreen(() => import('./modals/ModalOrganizationCommunityUserSettings')),
  ModalOrganizationUserRequestToJoin: createScreen(() => import('./modals/ModalOrganizationUserRequestToJoin')),
};
