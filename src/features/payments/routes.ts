import { placeholder } from '@/ui/navigation/placeholder';

export const modals = {
  ModalOrganizationCommunityCreditsCharge: placeholder('ModalOrganizationCommunityCreditsCharge'),
  ModalOrganizationCommunityCreditsGive: placeholder('ModalOrganizationCommunityCreditsGive'),
  ModalOrganizationCommunityDayPassesCharge: placeholder('ModalOrganizationCommunityDayPassesCharge'),
  ModalOrganizationCommunityDayPassesGive: placeholder('ModalOrganizationCommunityDayPassesGive'),
  ModalOrganizationCreditOptionCreate: placeholder('ModalOrganizationCreditOptionCreate'),
  ModalOrganizationCreditOptionEdit: placeholder('ModalOrganizationCreditOptionEdit'),
  ModalOrganizationCreditOptionPurchase: placeholder('ModalOrganizationCreditOptionPurchase'),
  ModalOrganizationTransaction: placeholder('ModalOrganizationTransaction'),
  ModalPaymentMethodEdit: placeholder('ModalPaymentMethodEdit'),
};
