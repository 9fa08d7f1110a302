import { placeholder } from '@/ui/navigation/placeholder';
import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/community/nonmembers': placeholder('PageOrganizationCommunityNonmembers', {}),
  '/suite/organizations/:organizationId/community/requests/:membershipRequestId': placeholder(
    'PageOrganizationCommunityRequest',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/benefit_applications': placeholder(
    'PageOrganizationCommunityUserBenefitApplications',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/bills': placeholder(
    'PageOrganizationCommunityUserBills',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/credits': placeholder(
    'PageOrganizationCommunityUserCredits',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/day_passes': placeholder(
    'PageOrganizationCommunityUserDayPasses',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/desk_bookings': placeholder(
    'PageOrganizationCommunityUserDeskBookingHistory',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/event_passes': placeholder(
    'PageOrganizationCommunityUserEventPasses',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/payments': placeholder(
    'PageOrganizationCommunityUserPayments',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/printers': placeholder(
    'PageOrganizationCommunityUserPrintedPages',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/room_bookings': placeholder(
    'PageOrganizationCommunityUserRoomBookingHistory',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/orders': placeholder(
    'PageOrganizationCommunityUserServiceApplications',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/credits': placeholder(
    'PageOrganizationCommunityUserTransactionsCredits',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/day_passes': placeholder(
    'PageOrganizationCommunityUserTransactionsDayPasses',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/money': placeholder(
    'PageOrganizationCommunityUserTransactionsMoney',
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId': placeholder(
    'PageOrganizationCommunityUserMain',
  ),
  '/suite/organizations/:organizationId/community': placeholder('PageOrganizationCommunityMain', {}),
};

export const modals = {
  ModalMembershipCompanyRequestCreate: placeholder('ModalMembershipCompanyRequestCreate'),
  ModalMembershipCompanyRequestDetails: placeholder('ModalMembershipCompanyRequestDetails'),
  ModalOrganizationCommunityCompanyCreate: placeholder('ModalOrganizationCommunityCompanyCreate'),
  ModalOrganizationCommunityCompanyMembersAdd: placeholder('ModalOrganizationCommunityCompanyMembersAdd'),
  ModalOrganizationCommunityCompanySettings: placeholder('ModalOrganizationCommunityCompanySettings'),
  ModalOrganizationCommunityUserCompanySelect: placeholder('ModalOrganizationCommunityUserCompanySelect'),
  ModalOrganizationCommunityUserInvite: placeholder('ModalOrganizationCommunityUserInvite'),
  ModalOrganizationCommunityUserSettings: placeholder('ModalOrganizationCommunityUserSettings'),
  ModalOrganizationUserRequestToJoin: screen(() => import('./modals/ModalOrganizationUserRequestToJoin')),
};
