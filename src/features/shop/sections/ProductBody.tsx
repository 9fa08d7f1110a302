import { useState } from 'react';
import { useIntl } from 'react-intl';
import { hasMembershipInNetwork } from '@/data/access/access';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { getSortedByTitle } from '@/data/comparison/sorting';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { type Product, SERVICE_APPLICATION_TYPE_BY_PURCHASE } from '@/data/records/product';
import { useAppSelector } from '@/data/store/hooks';
import { CatalogItemBody } from '@/features/catalogs/sections/CatalogItemBody';
import { useUnconfirmedPurchaseAlert } from '@/features/payments/checkout/useUnconfirmedPurchaseAlert';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useRequireSignIn } from '@/ui/navigation/useRequireSignIn';
import { ProductOptionSelect } from '@/ui/rows/ProductOptionSelect';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { SectionSeparator } from '@/ui/sections/SectionSeparator';
import { displayProductOptionPriceLabel } from '../rules/optionPrices';
import { shopCatalog } from '../shopCatalog';
import { createProductPurchaseDefinition } from './useOrderPurchase';

interface ProductBodyProps {
  product: Product;
  /** Whether the product is being refetched, so that the stored one may be outdated. */
  isLoading: boolean;
}

/** The details of a product, with a list to select an option, and a button to order it. */
export function ProductBody({ product, isLoading }: ProductBodyProps) {
  const { applicationType, id, serviceCategoryRef } = product;
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType } = useOrganizationContext();
  const others = useAppSelector((state) => shopCatalog.selectors.selectVisible(state, organization.id)).filter(
    (other) => other.serviceCategoryRef === serviceCategoryRef && other.id !== id,
  );

  useUnconfirmedPurchaseAlert(createProductPurchaseDefinition(id));

  const options = getSortedByTitle(product.options);
  const available = options.filter(({ isAvailable }) => isAvailable);
  const [chosenId, choose] = useState<string>();
  // If the selected option is no longer available, select the first one.
  const chosen = available.find((option) => option.id === chosenId) ?? available[0];

  const order = useRequireSignIn((productOptionId: string) =>
    navigation.navigate('ModalOrganizationProductApply', { organization, product, productOptionId }),
  );
  const onOrderTap = () => {
    trackAmplitudeEvent('Shop Product Buy Tapped', { organizationId: organization.id, productId: id });
    if (chosen) order(chosen.id);
  };

  return (
    <CatalogItemBody
      catalog={shopCatalog}
      item={product}
      others={others}
      button={
        applicationType === SERVICE_APPLICATION_TYPE_BY_PURCHASE && (
          <ButtonBigPrimary
            label={
              options.length > 0
                ? intl.formatMessage({ id: 'order-button', defaultMessage: 'Order' })
                : intl.formatMessage({ id: 'utils-benefits-apply-button-type-buy', defaultMessage: 'Buy' })
            }
            isDisabled={!chosen || isLoading}
            onTap={onOrderTap}
          />
        )
      }
    >
      {options.length > 0 && (
        <SectionGroup
          header={intl.formatMessage({
            id: 'suite-page-organization-service-details-options',
            defaultMessage: 'Options',
          })}
        >
          <Rows items={options}>
            {(option) => (
              <ProductOptionSelect
                title={option.title}
                description={option.description}
                price={displayProductOptionPriceLabel({
                  intl,
                  option,
                  organization,
                  userHasMembershipInNetwork: hasMembershipInNetwork(roleType),
                })}
                isChecked={option === chosen}
                isDisabled={!option.isAvailable}
                onTap={() => choose(option.id)}
              />
            )}
          </Rows>
        </SectionGroup>
      )}
      {others.length > 0 && (
        <>
          <SectionSeparator />
          <SectionHeader isMarginTop label={intl.formatMessage({ defaultMessage: 'More from this category' })} />
        </>
      )}
    </CatalogItemBody>
  );
}
