import { CatalogItemPage } from '@/features/catalogs/frames/CatalogItemPage';
import type { PageProps } from '@/ui/navigation/createScreen';
import { ProductBody } from '../sections/ProductBody';
import { shopCatalog } from '../shopCatalog';

export default function PageOrganizationProductDetails({
  route,
}: PageProps<'/suite/organizations/:organizationId/shop/product/:productId'>) {
  return (
    <CatalogItemPage catalog={shopCatalog} itemId={route.params.productId}>
      {(product, { isLoading }) => <ProductBody product={product} isLoading={isLoading} />}
    </CatalogItemPage>
  );
}
