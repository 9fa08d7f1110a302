import type { BenefitCategory } from '@/data/records/benefitCategory';
import { ModalCategory } from '@/features/catalogs/frames/ModalCategory';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { benefitCatalog } from '../benefitCatalog';

type CategoryProps = ModalProps<{ organizationId?: string; benefitCategory?: BenefitCategory }>;

/** The form to rename a category of benefits. Without `benefitCategory`, it creates a new one. */
export default function ModalOrganizationBenefitCategory({ route }: CategoryProps) {
  const { benefitCategory, organizationId } = route.params;
  return <ModalCategory catalog={benefitCatalog} organizationId={organizationId} category={benefitCategory} />;
}
