import { CatalogItemPage } from '@/features/catalogs/frames/CatalogItemPage';
import type { PageProps } from '@/ui/navigation/createScreen';
import { benefitCatalog } from '../benefitCatalog';
import { BenefitBody } from '../sections/BenefitBody';

export default function PageOrganizationBenefitDetails({
  route,
}: PageProps<'/suite/organizations/:organizationId/benefits/benefit/:benefitId'>) {
  return (
    <CatalogItemPage catalog={benefitCatalog} itemId={route.params.benefitId}>
      {(benefit, { isLoading }) => <BenefitBody benefit={benefit} isLoading={isLoading} />}
    </CatalogItemPage>
  );
}
