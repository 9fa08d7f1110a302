import type { BenefitCategory } from '@/data/records/benefitCategory';
import { ModalCategory } from '@/features/catalogs/frames/ModalCategory';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { benefitCatalog } from '../benefitCatalog';

type CategoryProps = ModalProps<{ organizationId?: string; benefitCategory?: BenefitCategory }>;

/** The name of a category of benefits; without one, that of a new category. */
export default function ModalOrganizationBenefitCategory({ route }: CategoryProps) {
  const { benefitCategory, organizationId } = route.params;
  return <ModalCategory catalog={benefitCatalog} organizationId={organizationId} category={benefitCategory} />;
}
