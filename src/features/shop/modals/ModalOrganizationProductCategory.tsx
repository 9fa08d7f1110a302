import type { ProductCategory } from '@/data/records/productCategory';
import { ModalCategory } from '@/features/catalogs/frames/ModalCategory';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { shopCatalog } from '../shopCatalog';

type CategoryProps = ModalProps<{ organizationId?: string; productCategory?: ProductCategory }>;

/** The form to rename a category of products. Without `productCategory`, it creates a new one. */
export default function ModalOrganizationProductCategory({ route }: CategoryProps) {
  const { organizationId, productCategory } = route.params;
  return <ModalCategory catalog={shopCatalog} organizationId={organizationId} category={productCategory} />;
}
