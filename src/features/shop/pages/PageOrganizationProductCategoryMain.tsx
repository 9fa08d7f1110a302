import { CatalogCategoryPage } from '@/features/catalogs/frames/CatalogCategoryPage';
import type { PageProps } from '@/ui/navigation/createScreen';
import { shopCatalog } from '../shopCatalog';

export default function PageOrganizationProductCategoryMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/shop/:productCategoryId'>) {
  return <CatalogCategoryPage catalog={shopCatalog} categoryId={route.params.productCategoryId} />;
}
