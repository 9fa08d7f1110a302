import { CatalogCategoryMain } from '@/features/catalogs/frames/CatalogCategoryMain';
import type { PageProps } from '@/ui/navigation/createScreen';
import { shopCatalog } from '../shopCatalog';

export default function PageOrganizationProductCategoryMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/shop/:productCategoryId'>) {
  return <CatalogCategoryMain catalog={shopCatalog} categoryId={route.params.productCategoryId} />;
}
