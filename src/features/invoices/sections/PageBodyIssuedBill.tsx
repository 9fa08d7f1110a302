import { useIntl } from 'react-intl';
import { paymentTypeIsSaved } from '@/data/money/paymentTypes';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { SectionQuote } from '@/features/payments/checkout/SectionQuote';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { isBillPayable } from '../rules/billStates';
import { BillButtons } from './BillButtons';
import { BillTitle } from './BillTitle';
import { ButtonBillPdf } from './ButtonBillPdf';
import { SectionBillItems } from './SectionBillItems';
import { SectionBillPayer } from './SectionBillPayer';
import { SectionBillPaymentStatus } from './SectionBillPaymentStatus';
import { SectionBillRefund } from './SectionBillRefund';
import { SectionIssueDate } from './SectionIssueDate';
import { SectionsBillCorrection } from './SectionsBillCorrection';
import type { BillActions } from './useBillActions';

interface PageBodyIssuedBillProps extends Pick<BillActions, 'act' | 'running'> {
  bill: Bill;
  billItems: BillItem[];
  quote: Quote;
}

/** An issued invoice, which administrators can resend and charge. */
export function PageBodyIssuedBill({ bill, billItems, quote, act, running }: PageBodyIssuedBillProps) {
  const intl = useIntl();
  const { paymentMethod } = quote;
  const isPayable = isBillPayable(bill);

  const button = isPayable && paymentMethod && paymentTypeIsSaved(paymentMethod.type) && (
    <ButtonBigWrapperWithPadding8>
      <ButtonBigPrimary
        label={intl.formatMessage({ defaultMessage: 'Charge' })}
        isLoading={running === 'charge'}
        isDisabled={running !== undefined}
        onTap={() => act('charge', paymentMethod)}
      />
    </ButtonBigWrapperWithPadding8>
  );

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} footer={button}>
      <PageBodyScrollView>
        <BillTitle bill={bill} />
        <BillButtons>
          {!bill.voidDate && (
            <ButtonFullListItem
              typeAndroid="filled-tonal"
              label={intl.formatMessage({ defaultMessage: 'Resend Invoice' })}
              isLoading={running === 'resend'}
              isDisabled={running === 'resend'}
              onTap={() => act('resend')}
            />
          )}
          <ButtonBillPdf bill={bill} />
        </BillButtons>
        <SectionBillPayer bill={bill} />
        <SectionsBillCorrection bill={bill} isForAdministrators />
        <SectionBillItems bill={bill} billItems={billItems} isForAdministrators />
        <SectionIssueDate bill={bill} />
        <SectionBillPaymentStatus bill={bill} />
        <SectionBillRefund bill={bill} />
        {isPayable && (
          <SectionQuote
            quote={quote}
            textEmpty={intl.formatMessage({ defaultMessage: 'No default payment method to pay the invoice.' })}
            footerError={
              bill.autoChargeFailed
                ? intl.formatMessage({ defaultMessage: 'Attempted to charge the default payment method and failed.' })
                : undefined
            }
          />
        )}
      </PageBodyScrollView>
    </PageBodySafeAreaViewColumn>
  );
}
