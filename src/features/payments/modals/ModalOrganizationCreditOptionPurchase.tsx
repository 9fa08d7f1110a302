import { useIntl } from 'react-intl';
import { formatCredits } from '@/data/helpers/prices';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import type { CreditOption } from '@/data/records/creditOption';
import type { Organization } from '@/data/records/organization';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';
import { fetchPaymentMethodsCreditOption } from '../api/fetchPaymentMethodsCreditOption';
import { ButtonPay } from '../checkout/ButtonPay';
import { PurchaseBody } from '../checkout/PurchaseBody';
import { useQuote } from '../checkout/useQuote';
import type { PayerIds } from '../frames/PayerLadder';
import { getQuotedPrice } from '../rules/quotedPrice';
import { SectionPayment } from '../sections/SectionPayment';
import { useCreditPurchase } from '../sections/useCreditPurchase';

type PurchaseParameters = PayerIds & { creditOption: CreditOption; organization: Organization };

/** Buys a package of credits, for the viewer or for their company. */
function ModalOrganizationCreditOptionPurchase({ route }: ModalProps<PurchaseParameters>) {
  const { companyRef, creditOption, membershipRefOwner, organization } = route.params;
  const { amount, description, id: creditOptionId } = creditOption;
  const intl = useIntl();
  const close = useCloseScreen();
  const quote = useQuote(fetchPaymentMethodsCreditOption, {
    companyId: companyRef,
    creditOptionId,
    membershipId: membershipRefOwner,
  });
  const purchase = useCreditPurchase(creditOption, { companyRef, membershipRefOwner }, quote);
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
        // Credits are bought with money: nothing else has a price here.
        button={<ButtonPay label={getButtonLabel()} quote={quote} purchase={purchase} isDisabled={!isFree && !price} />}
      >
        <SectionGroup header={formatCredits(amount)} headerIsLarge>
          {!isStringTrimmedEmpty(description) && <TextUniversalSmall>{description}</TextUniversalSmall>}
        </SectionGroup>
        <SectionPayment quote={quote} />
      </PurchaseBody>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCreditOptionPurchase);
