import type { ProductCategory } from '@/data/records/productCategory';
import { ModalCategory } from '@/features/catalogs/frames/ModalCategory';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { shopCatalog } from '../shopCatalog';

type CategoryProps = ModalProps<{ organizationId?: string; productCategory?: ProductCategory }>;

/** The name of a category of the shop; without one, that of a new category. */
export default function ModalOrganizationProductCategory({ route }: CategoryProps) {
  const { organizationId, productCategory } = route.params;
  return <ModalCategory catalog={shopCatalog} organizationId={organizationId} category={productCategory} />;
}
