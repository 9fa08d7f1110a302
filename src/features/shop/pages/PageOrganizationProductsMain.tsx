import { CatalogMain } from '@/features/catalogs/frames/CatalogMain';
import type { PageProps } from '@/ui/navigation/createScreen';
import { shopCatalog } from '../shopCatalog';

export default function PageOrganizationProductsMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/shop', 'search'>) {
  return <CatalogMain catalog={shopCatalog} search={route.params.search} />;
}
