import { CatalogItemDetails } from '@/features/catalogs/frames/CatalogItemDetails';
import type { PageProps } from '@/ui/navigation/createScreen';
import { ProductBody } from '../sections/ProductBody';
import { shopCatalog } from '../shopCatalog';

export default function PageOrganizationProductDetails({
  route,
}: PageProps<'/suite/organizations/:organizationId/shop/product/:productId'>) {
  return (
    <CatalogItemDetails catalog={shopCatalog} itemId={route.params.productId}>
      {(product, { isLoading }) => <ProductBody product={product} isLoading={isLoading} />}
    </CatalogItemDetails>
  );
}
