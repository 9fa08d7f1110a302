import { CatalogPage } from '@/features/catalogs/frames/CatalogPage';
import type { PageProps } from '@/ui/navigation/createScreen';
import { shopCatalog } from '../shopCatalog';

export default function PageOrganizationProductsMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/shop', 'search'>) {
  return <CatalogPage catalog={shopCatalog} search={route.params.search} />;
}
