import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { LoadState } from '@/data/hooks/useLoad';
import { paymentTypeIsCard } from '@/data/money/paymentTypes';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { isBillOfManagedCompany } from '@/features/membership/rules/permissions';
import { ButtonPay } from '@/features/payments/checkout/ButtonPay';
import { PurchaseBody } from '@/features/payments/checkout/PurchaseBody';
import { SectionQuote } from '@/features/payments/checkout/SectionQuote';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { getDraftNoteForPayer } from '../rules/billNotes';
import { isBillPayable } from '../rules/billStates';
import { formatAmount } from '../rules/formatAmount';
import { BillButtons } from './BillButtons';
import { BillNotes } from './BillNotes';
import { BillTitle } from './BillTitle';
import { ButtonBillPdf } from './ButtonBillPdf';
import { SectionBillItems } from './SectionBillItems';
import { SectionBillPaymentStatus } from './SectionBillPaymentStatus';
import { SectionBillRefund } from './SectionBillRefund';
import { SectionIssueDate } from './SectionIssueDate';
import { SectionsBillCorrection } from './SectionsBillCorrection';
import { useBillPayment } from './useBillPayment';
import { useBillQuote } from './useBillQuote';

interface PageBodyBillToPayProps {
  load: LoadState;
  bill: Bill;
  billItems: BillItem[];
}

/** An invoice for its payer, with the available payment methods. */
export function PageBodyBillToPay({ load, bill, billItems }: PageBodyBillToPayProps) {
  const intl = useIntl();
  const { membership } = useOrganizationContext();
  const quote = useBillQuote(bill);
  const { purchase, complete, cancel, isCanceling } = useBillPayment({ bill, quote });
  const { paymentMethod, price } = quote;
  const isPayable = isBillPayable(bill);
  const isSupported = paymentTypeIsCard(paymentMethod?.type);

  const getChargeFailure = () => {
    if (!bill.autoChargeFailed) return undefined;
    return quote.paymentMethods.length > 1
      ? intl.formatMessage({
          defaultMessage:
            'Attempted to charge the default payment method and failed. Please select a different payment method to pay for the invoice.',
        })
      : intl.formatMessage({ defaultMessage: 'Attempted to charge the default payment method and failed.' });
  };

  return (
    <PurchaseBody
      purchase={purchase}
      successTitle={intl.formatMessage({ defaultMessage: 'Invoice Payment Success' })}
      successText={intl.formatMessage({ defaultMessage: 'The invoice has been paid successfully.' })}
      failureTitle={intl.formatMessage({ defaultMessage: 'Payment Failed' })}
      onClose={purchase.reset}
      load={load}
      button={
        isPayable && (
          <ButtonPay
            quote={quote}
            purchase={purchase}
            isDisabled={!isSupported}
            label={
              price
                ? intl.formatMessage(
                    { defaultMessage: 'Pay {price}' },
                    {
                      price: formatAmount({
                        amount: price.moneyGrossAmount ?? 0,
                        currencyCode: price.currencyCode,
                        intl,
                      }),
                    },
                  )
                : intl.formatMessage({ defaultMessage: 'Pay' })
            }
          />
        )
      }
    >
      <BillTitle bill={bill} />
      {bill.finalizeDate && (
        <BillButtons>
          <ButtonBillPdf bill={bill} />
        </BillButtons>
      )}
      <SectionsBillCorrection bill={bill} />
      <SectionBillItems bill={bill} billItems={billItems} />
      {bill.finalizeDate ? (
        <SectionIssueDate bill={bill} />
      ) : (
        <BillNotes bill={bill} text={getDraftNoteForPayer({ bill, intl })} />
      )}
      <SectionBillPaymentStatus bill={bill}>
        {cancel && (
          <ButtonsRowColumn>
            {complete && (
              <ButtonFullListItem
                label={intl.formatMessage({ defaultMessage: 'Complete Payment' })}
                isDisabled={isCanceling}
                onTap={complete}
              />
            )}
            <ButtonFullListItem
              typeAndroid="text"
              label={intl.formatMessage({ defaultMessage: 'Cancel Payment' })}
              isLoading={isCanceling}
              isDisabled={isCanceling}
              onTap={cancel}
            />
          </ButtonsRowColumn>
        )}
      </SectionBillPaymentStatus>
      <SectionBillRefund bill={bill} />
      {isPayable && (
        <SectionQuote
          quote={quote}
          isCompanyPaying={Boolean(bill.companyRef)}
          // Don't save payment methods for a deleted company, because nobody could remove them.
          isKept={!bill.companyRef || isBillOfManagedCompany({ bill, membership })}
          textEmpty={intl.formatMessage({ defaultMessage: 'No available payment method to pay the invoice.' })}
          footerError={getChargeFailure()}
        />
      )}
    </PurchaseBody>
  );
}
