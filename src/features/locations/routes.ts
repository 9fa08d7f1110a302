import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations': placeholder('PageOrganizationsMain'),
  '/suite/organizations/:organizationId/access': placeholder('PageOrganizationAccessKisi', {}),
  '/suite/organizations/:organizationId/information/guide/:guideId': placeholder(
    'PageOrganizationInformationGuideMain',
    {},
  ),
  '/suite/organizations/:organizationId/information': placeholder('PageOrganizationInformationMain'),
};

export const modals = {
  ModalOrganizationGuideCreate: placeholder('ModalOrganizationGuideCreate'),
  ModalOrganizationGuideUpdate: placeholder('ModalOrganizationGuideUpdate'),
  ModalOrganizationInformationPolicyDetails: placeholder('ModalOrganizationInformationPolicyDetails', {}),
  ModalOrganizationInformationUpdate: placeholder('ModalOrganizationInformationUpdate'),
  ModalOrganizationMembershipRequestUpdate: placeholder('ModalOrganizationMembershipRequestUpdate'),
};
