import type { IntlShape } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import { type Product, SERVICE_APPLICATION_TYPE_BY_PURCHASE } from '@/data/records/product';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { getQuotedPrice } from '@/features/payments/rules/quotedPrice';

interface OrderButtonLabelOptions {
  intl: IntlShape;
  organization: Pick<Organization, 'currencyCode'>;
  product: Pick<Product, 'applicationType'>;
  quote: Pick<Quote, 'paymentMethod' | 'price'>;
}

/** Returns the label of the order button, such as "Get for €12.00". */
export function getProductOrderButtonLabel({ intl, organization, product, quote }: OrderButtonLabelOptions): string {
  if (product.applicationType !== SERVICE_APPLICATION_TYPE_BY_PURCHASE)
    return intl.formatMessage({ id: 'place-order', defaultMessage: 'Place' });
  if (quote.paymentMethod?.type === PAYMENT_TYPE_FREE)
    return intl.formatMessage({
      id: 'suite-modal-organization-service-apply-button-confirm-for-free',
      defaultMessage: 'Get for free',
    });
  const price = getQuotedPrice({ currencyCode: organization.currencyCode, intl, quote });
  return price
    ? intl.formatMessage({ defaultMessage: 'Get for {price}' }, { price })
    : intl.formatMessage({ defaultMessage: 'Get' });
}
