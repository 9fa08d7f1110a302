import { useState } from 'react';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { hasMembershipInNetwork } from '@/data/helpers/access';
import { getSortedByTitle } from '@/data/helpers/sorting';
import { usePlace } from '@/data/hooks/place';
import { type Product, SERVICE_APPLICATION_TYPE_BY_PURCHASE } from '@/data/records/product';
import { useAppSelector } from '@/data/store/hooks';
import { ItemBody } from '@/features/catalogs/sections/ItemBody';
import { useUnheardOrders } from '@/features/payments/checkout/useUnheardOrders';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { ProductOptionSelect } from '@/ui/rows/ProductOptionSelect';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { SectionSeparator } from '@/ui/sections/SectionSeparator';
import { displayProductOptionPriceLabel } from '../rules/optionPrices';
import { shopCatalog } from '../shopCatalog';
import { getProductOrders } from './useOrderPurchase';

interface ProductBodyProps {
  product: Product;
  /** The stored product may be out of date. */
  isLoading: boolean;
}

/** A product, one of whose options can be chosen and ordered. */
export function ProductBody({ product, isLoading }: ProductBodyProps) {
  const { applicationType, id, serviceCategoryRef } = product;
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType } = usePlace();
  const others = useAppSelector((state) => shopCatalog.selectors.selectVisible(state, organization.id)).filter(
    (other) => other.serviceCategoryRef === serviceCategoryRef && other.id !== id,
  );

  useUnheardOrders(getProductOrders(id));

  const options = getSortedByTitle(product.options);
  const available = options.filter(({ isAvailable }) => isAvailable);
  const [chosenId, choose] = useState<string>();
  // What is not available any more counts as not chosen.
  const chosen = available.find((option) => option.id === chosenId) ?? available[0];

  const order = useSignInGate((productOptionId: string) =>
    navigation.navigate('ModalOrganizationProductApply', { organization, product, productOptionId }),
  );
  const onOrderTap = () => {
    trackAmplitudeEvent('Shop Product Buy Tapped', { organizationId: organization.id, productId: id });
    if (chosen) order(chosen.id);
  };

  return (
    <ItemBody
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
    </ItemBody>
  );
}
