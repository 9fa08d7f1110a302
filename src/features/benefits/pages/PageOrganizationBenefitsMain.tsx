import { CatalogMain } from '@/features/catalogs/frames/CatalogMain';
import type { PageProps } from '@/ui/navigation/createScreen';
import { benefitCatalog } from '../benefitCatalog';

export default function PageOrganizationBenefitsMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/benefits', 'search'>) {
  return <CatalogMain catalog={benefitCatalog} search={route.params.search} />;
}
