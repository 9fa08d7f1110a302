import { CatalogItemDetails } from '@/features/catalogs/frames/CatalogItemDetails';
import type { PageProps } from '@/ui/navigation/createScreen';
import { benefitCatalog } from '../benefitCatalog';
import { BenefitBody } from '../sections/BenefitBody';

export default function PageOrganizationBenefitDetails({
  route,
}: PageProps<'/suite/organizations/:organizationId/benefits/benefit/:benefitId'>) {
  return (
    <CatalogItemDetails catalog={benefitCatalog} itemId={route.params.benefitId}>
      {(benefit, { isLoading }) => <BenefitBody benefit={benefit} isLoading={isLoading} />}
    </CatalogItemDetails>
  );
}
