import { CatalogCategoryMain } from '@/features/catalogs/frames/CatalogCategoryMain';
import type { PageProps } from '@/ui/navigation/createScreen';
import { benefitCatalog } from '../benefitCatalog';

export default function PageOrganizationBenefitCategoryMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/benefits/:benefitCategoryId'>) {
  return <CatalogCategoryMain catalog={benefitCatalog} categoryId={route.params.benefitCategoryId} />;
}
