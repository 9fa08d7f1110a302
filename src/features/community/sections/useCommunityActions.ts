import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';

/**
 * Returns functions that open the forms for new members and companies. After saving, the page of the new record opens.
 */
export function useCommunityActions() {
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const organizationId = organization.id;

  return {
    inviteUser: () =>
      navigation.navigate('ModalOrganizationCommunityUserInvite', {
        organization,
        organizationId,
        pageCloseBeforeCallback: ({ membershipId }) =>
          navigation.navigateHref({
            href: getPageLink('/suite/organizations/:organizationId/community/users/:membershipSelectedId', {
              organizationId,
              membershipSelectedId: membershipId,
            }),
          }),
      }),
    createCompany: () =>
      navigation.navigate('ModalOrganizationCommunityCompanyCreate', {
        organizationId,
        pageCloseBeforeCallback: ({ companyId }) =>
          navigation.navigateHref({
            href: getPageLink('/suite/organizations/:organizationId/community/companies/:companyId', {
              organizationId,
              companyId,
            }),
          }),
      }),
  };
}
