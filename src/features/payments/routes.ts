import type { CreditOption } from '@/data/records/creditOption';
import type { Organization } from '@/data/records/organization';
import { placeholder } from '@/ui/navigation/placeholder';
import { type ModalProps, screen } from '@/ui/navigation/screen';

export const modals = {
  ModalOrganizationCommunityCreditsCharge: placeholder('ModalOrganizationCommunityCreditsCharge'),
  ModalOrganizationCommunityCreditsGive: placeholder('ModalOrganizationCommunityCreditsGive'),
  ModalOrganizationCommunityDayPassesCharge: placeholder('ModalOrganizationCommunityDayPassesCharge'),
  ModalOrganizationCommunityDayPassesGive: placeholder('ModalOrganizationCommunityDayPassesGive'),
  ModalOrganizationCreditOptionCreate: screen<ModalProps<{ organization: Organization }>>(
    () => import('./modals/ModalOrganizationCreditOption'),
  ),
  ModalOrganizationCreditOptionEdit: screen<ModalProps<{ creditOption: CreditOption; organization: Organization }>>(
    () => import('./modals/ModalOrganizationCreditOption'),
  ),
  ModalOrganizationCreditOptionPurchase: placeholder('ModalOrganizationCreditOptionPurchase'),
  ModalOrganizationTransaction: placeholder('ModalOrganizationTransaction'),
  ModalPaymentMethodEdit: placeholder('ModalPaymentMethodEdit'),
};
