import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { MAX_QUANTITY } from '@/data/forms/limits';
import type { Organization } from '@/data/records/organization';
import { type Product, SERVICE_APPLICATION_TYPE_BY_PURCHASE } from '@/data/records/product';
import { useAppDispatch } from '@/data/store/hooks';
import { isStringTrimmedEmpty, join } from '@/data/texts/texts';
import { getConfirmationText } from '@/features/catalogs/rules/getConfirmationText';
import { ButtonPay } from '@/features/payments/checkout/ButtonPay';
import { PurchaseBody } from '@/features/payments/checkout/PurchaseBody';
import { SectionQuote } from '@/features/payments/checkout/SectionQuote';
import { useCanOpenMemberArea } from '@/features/payments/checkout/useCanOpenMemberArea';
import { useGoodsForSale } from '@/features/payments/checkout/useGoodsForSale';
import { useQuote } from '@/features/payments/checkout/useQuote';
import { getCreditsError, isPriceCovered } from '@/features/payments/rules/credits';
import { getPriceSentence } from '@/features/payments/rules/priceSentence';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { ListItemStepper } from '@/ui/inputs/ListItemStepper';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextDescription } from '@/ui/text/TextDescription';
import { TextUniversalMarkdownSmall } from '@/ui/text/TextUniversalMarkdownSmall';
import { fetchPaymentMethodsProductOption } from '../api/orders';
import { fetchProductGet, fetchProductTranslation } from '../api/products';
import { getProductOrderButtonLabel } from '../rules/getProductOrderButtonLabel';
import { useOrderPurchase } from '../sections/useOrderPurchase';

interface OrderParameters {
  organization: Organization;
  product: Product;
  productOptionId: string;
}

/** The dialog to order an option of a product, and pay for it. */
function ModalOrganizationProductApply({ route }: ModalProps<OrderParameters>) {
  const { organization, productOptionId } = route.params;
  useTrackAmplitudePageOpenEvent('Order Create Opened');
  const intl = useIntl();
  const close = useCloseScreen();
  const dispatch = useAppDispatch();
  const findOption = ({ options }: Product) => options.find(({ id }) => id === productOptionId);
  const {
    unavailableText,
    goods,
    item: product,
  } = useGoodsForSale(
    route.params.product,
    (sold) => ({ product: sold.title, title: findOption(sold)?.title, description: findOption(sold)?.description }),
    async () => (await dispatch(fetchProductGet({ id: route.params.product.id }))).payload.service,
    (latest) => (findOption(latest)?.isAvailable ? undefined : intl.formatMessage({ defaultMessage: 'Unavailable' })),
  );
  const [quantity, setQuantity] = useState(1);
  const [comment, setComment] = useState('');
  const option = findOption(product);

  const quote = useQuote(fetchPaymentMethodsProductOption, { productOptionId, quantity });
  const { paymentMethod, price } = quote;
  const credits = price?.creditsAmount;
  const isPurchaseOpen = useCanOpenMemberArea(paymentMethod?.organizationRef);
  const purchase = useOrderPurchase({
    order: { comment, organizationRef: organization.id, quantity, serviceRef: product.id, title: product.title },
    option,
    goods,
    quote,
  });
  const commentLabel = intl.formatMessage({ defaultMessage: 'Comment' });

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'New Order' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PurchaseBody
        purchase={purchase}
        successText={getConfirmationText(
          intl,
          product,
          intl.formatMessage({ defaultMessage: 'The order is successful.' }),
        )}
        failureTitle={intl.formatMessage({ defaultMessage: 'Order Failed' })}
        button={
          <ButtonPay
            label={unavailableText ?? getProductOrderButtonLabel({ intl, organization, product, quote })}
            quote={quote}
            purchase={purchase}
            isDisabled={unavailableText !== undefined || (paymentMethod && !isPriceCovered(paymentMethod, { credits }))}
          />
        }
      >
        <SectionGroup header={join([product.title, option?.title && `(${option.title})`])} headerIsLarge>
          <TextDescription
            locale={product.locale}
            fetchTranslation={(locale) => fetchProductTranslation({ id: product.id, locale })}
          >
            {product.description}
          </TextDescription>
          {!isStringTrimmedEmpty(option?.description) && (
            <TextUniversalMarkdownSmall>{option?.description}</TextUniversalMarkdownSmall>
          )}
        </SectionGroup>
        <SectionGroup>
          <ListItemStepper
            label={intl.formatMessage({ defaultMessage: 'Quantity' })}
            value={quantity}
            valueMin={1}
            valueMax={MAX_QUANTITY}
            isDisabled={purchase.isPaying}
            onMinusTap={() => setQuantity(quantity - 1)}
            onPlusTap={() => setQuantity(quantity + 1)}
          />
        </SectionGroup>
        <SectionGroupTextarea
          value={comment}
          onChange={setComment}
          label={commentLabel}
          placeholder={commentLabel}
          textHelper={intl.formatMessage({
            defaultMessage: 'Provide additional information for the order, or ask any questions.',
          })}
        />
        {product.applicationType === SERVICE_APPLICATION_TYPE_BY_PURCHASE && (
          <SectionQuote
            quote={quote}
            organizationId={organization.id}
            textPrice={price && getPriceSentence({ intl, price, unit: 'item' })}
            textEmpty={intl.formatMessage({ defaultMessage: 'No available payment method to get the product.' })}
            footerError={
              paymentMethod && getCreditsError({ credits, intl, isPurchaseOpen, paymentMethod, purpose: 'product' })
            }
          />
        )}
      </PurchaseBody>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationProductApply);
