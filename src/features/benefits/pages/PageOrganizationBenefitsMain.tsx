import { CatalogPage } from '@/features/catalogs/frames/CatalogPage';
import type { PageProps } from '@/ui/navigation/createScreen';
import { benefitCatalog } from '../benefitCatalog';

export default function PageOrganizationBenefitsMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/benefits', 'search'>) {
  return <CatalogPage catalog={benefitCatalog} search={route.params.search} />;
}
