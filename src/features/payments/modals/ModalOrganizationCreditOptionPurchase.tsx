import { useIntl } from 'react-intl';
import { getErrorWithFields } from '@/data/api/apiError';
import { fetchCreditOptionsGet } from '@/data/calls/fetchCreditOptionsGet';
import { formatCredits } from '@/data/money/prices';
import type { CreditOption } from '@/data/records/creditOption';
import type { Organization } from '@/data/records/organization';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import { useAppDispatch } from '@/data/store/hooks';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';
import { fetchPaymentMethodsCreditOption } from '../api/fetchPaymentMethodsCreditOption';
import { ButtonPay } from '../checkout/ButtonPay';
import { PurchaseBody } from '../checkout/PurchaseBody';
import { useGoodsForSale } from '../checkout/useGoodsForSale';
import { useQuote } from '../checkout/useQuote';
import type { PayerIds } from '../frames/PayerLoadGate';
import { getQuotedPrice } from '../rules/quotedPrice';
import { SectionPayment } from '../sections/SectionPayment';
import { useCreditPurchase } from '../sections/useCreditPurchase';

type PurchaseParameters = PayerIds & { creditOption: CreditOption; organization: Organization };

/** Checkout for a credit package, for the user or their company. */
function ModalOrganizationCreditOptionPurchase({ route }: ModalProps<PurchaseParameters>) {
  const { companyRef, membershipRefOwner, organization } = route.params;
  const creditOptionId = route.params.creditOption.id;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { goods, item: creditOption } = useGoodsForSale(
    route.params.creditOption,
    ({ amount, description }) => ({ amount, description }),
    async () => {
      const { payload } = await dispatch(fetchCreditOptionsGet({ organizationId: organization.id }));
      const latest = payload.creditOptions.find(({ id }) => id === creditOptionId);
      if (!latest) throw getErrorWithFields({ status: 404 });
      return latest;
    },
  );
  const { amount, description } = creditOption;
  const close = useCloseScreen();
  const quote = useQuote(fetchPaymentMethodsCreditOption, {
    companyId: companyRef,
    creditOptionId,
    membershipId: membershipRefOwner,
  });
  const purchase = useCreditPurchase(creditOption, { companyRef, membershipRefOwner }, goods, quote);
  const isFree = quote.paymentMethod?.type === PAYMENT_TYPE_FREE;
  const price = getQuotedPrice({ currencyCode: organization.currencyCode, intl, quote });

  const getButtonLabel = () => {
    if (isFree) return intl.formatMessage({ defaultMessage: 'Get for free' });
    return price
      ? intl.formatMessage({ defaultMessage: 'Get for {price}' }, { price })
      : intl.formatMessage({ defaultMessage: 'Pay' });
  };
  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'New Purchase' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PurchaseBody
        purchase={purchase}
        successText={intl.formatMessage({ defaultMessage: "You've successfully purchased credits." })}
        failureTitle={intl.formatMessage({ defaultMessage: 'Payment Failed' })}
        // Credits can only be bought with money, so other payment methods have no price.
        button={<ButtonPay label={getButtonLabel()} quote={quote} purchase={purchase} isDisabled={!isFree && !price} />}
      >
        <SectionGroup header={formatCredits(amount)} headerIsLarge>
          {!isStringTrimmedEmpty(description) && <TextUniversalSmall>{description}</TextUniversalSmall>}
        </SectionGroup>
        <SectionPayment quote={quote} isCompanyPaying={companyRef !== undefined} />
      </PurchaseBody>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCreditOptionPurchase);
