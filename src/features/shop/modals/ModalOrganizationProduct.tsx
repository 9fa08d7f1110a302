import { useState } from 'react';
import { useIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import { type Product, SERVICE_APPLICATION_TYPE_BY_PURCHASE } from '@/data/records/product';
import { ModalCatalogItem } from '@/features/catalogs/frames/ModalCatalogItem';
import { useConfirmFreePrice } from '@/features/payments/sections/useConfirmFreePrice';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { createFirstOption } from '../rules/optionForm';
import { ProductOptions } from '../sections/ProductOptions';
import { shopCatalog } from '../shopCatalog';

type ProductProps = ModalProps<{ organization: Organization; service?: Product; categoryId?: string }>;

/** The form to edit a product. Without `service`, it creates a new one. */
function ModalOrganizationProduct({ route }: ProductProps) {
  const { service, ...parameters } = route.params;
  const { organization } = parameters;
  const intl = useIntl();
  const confirmFreePrice = useConfirmFreePrice();
  const [options] = useState(
    () => service?.options ?? [createFirstOption(organization, intl.formatMessage({ defaultMessage: 'Option 1' }))],
  );
  const getSale = ({ applicationType }: Product) => ({
    isForSale: applicationType === SERVICE_APPLICATION_TYPE_BY_PURCHASE,
  });
  const checkOptions = async (current: Product, changed: Product) => {
    for (const option of changed.options) {
      const before = current.options.find(({ id }) => id === option.id);
      if (before) await confirmFreePrice({ ...before, ...getSale(current) }, { ...option, ...getSale(changed) });
    }
  };
  return (
    <ModalCatalogItem
      {...parameters}
      catalog={shopCatalog}
      item={service}
      ownValues={{ options }}
      check={checkOptions}
      renderBelowCategory={(form) => <ProductOptions form={form} organization={organization} />}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationProduct);
