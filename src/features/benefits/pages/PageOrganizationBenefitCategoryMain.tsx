import { CatalogCategoryPage } from '@/features/catalogs/frames/CatalogCategoryPage';
import type { PageProps } from '@/ui/navigation/createScreen';
import { benefitCatalog } from '../benefitCatalog';

export default function PageOrganizationBenefitCategoryMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/benefits/:benefitCategoryId'>) {
  return <CatalogCategoryPage catalog={benefitCatalog} categoryId={route.params.benefitCategoryId} />;
}
