import { useIntl } from 'react-intl';
import { logGABeginCheckoutEvent } from '@/data/analytics/appEvents';
import { isOutcomeUnknown } from '@/data/api/apiError';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { useSubmit } from '@/data/hooks/useSubmit';
import { paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import type { Bill } from '@/data/records/bill';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { useAppDispatch } from '@/data/store/hooks';
import {
  getPaymentStatus,
  logCardCharged,
  PAYMENT_STATUS_SUCCESS,
  usePayment,
} from '@/features/payments/checkout/usePayment';
import type { Purchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { announce } from '@/platform/announcements';
import { notificationAsyncSuccess } from '@/platform/haptics';
import { fetchBillCancelPayment } from '../api/fetchBillCancelPayment';
import { fetchBillPay } from '../api/fetchBillPay';
import { fetchBillWithBalance } from '../api/fetchBillWithBalance';

interface BillPaymentOptions {
  bill: Bill;
  quote: Quote;
}

interface BillPayment {
  purchase: Purchase<Bill>;
  /** Continues a pending payment at a gateway. Undefined if there is none. */
  complete?: () => void;
  /** Cancels a pending payment, so that the invoice can be paid in another way. */
  cancel?: () => void;
  isCanceling: boolean;
}

/** Pays an invoice with a saved card, or on the payment page of a gateway. */
export function useBillPayment({ bill, quote }: BillPaymentOptions): BillPayment {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { id: billId, paymentType } = bill;
  const refetch = async (paid: Bill): Promise<Bill> => {
    const latest = (await dispatch(fetchBillWithBalance({ billId }))).payload.bill;
    const money = paid.transaction?.money;
    if (latest.transaction || !money) return latest;
    // If a payment at a gateway has failed, the server has removed its transaction from the invoice.
    return { ...latest, transaction: { money: { ...money, status: 'FAILED' } } };
  };
  const cancelPayment = () => dispatch(fetchBillCancelPayment({ billId }));
  const { end, ...payment } = usePayment<Bill>({
    refetch,
    cancel: async (failed) => {
      // The invoice may have another payment by now, for example from another tab.
      const { money } = (await refetch(failed)).transaction ?? {};
      if (money?.isUnconfirmed && money.status === 'FAILED') await cancelPayment();
    },
  });

  // The payment method may have been removed in the meantime.
  const fail = (error: unknown) => {
    alertError(getAlertErrorOptions(error, intl));
    quote.reload();
  };

  const { submit: pay, isSubmitting: isPaying } = useSubmit(
    async ({ id: paymentMethodId, type }: PaymentMethodOption) => {
      payment.reset();
      const { price } = quote;
      logGABeginCheckoutEvent(price && { currency: price.currencyCode, value: price.moneyGrossAmount });
      const response = dispatch(fetchBillPay({ billId, paymentMethodId, paymentType: type }));
      const { payload } = await response.catch(async (error) => {
        // If the response was lost, refetch the invoice to find out whether it was paid.
        const latest = isOutcomeUnknown(error) ? await refetch(bill) : undefined;
        if (!latest || getPaymentStatus(latest) !== PAYMENT_STATUS_SUCCESS) throw error;
        return { payload: { bill: latest, paymentRequest: undefined } };
      });
      if (payload.paymentRequest) return payment.payAtGateway(payload.bill, payload.paymentRequest.id, type);
      notificationAsyncSuccess();
      announce(intl.formatMessage({ defaultMessage: 'The invoice has been paid successfully.' }));
      logCardCharged(payload.bill);
    },
    { onFailure: fail },
  );

  const { submit: cancel, isSubmitting: isCanceling } = useSubmit(
    async () => {
      payment.reset();
      await cancelPayment();
    },
    { onFailure: fail },
  );

  const waiting = bill.transaction?.money?.payment;
  return {
    purchase: {
      ...payment,
      // If the user has closed the payment page, show the invoice again, with a button to complete the payment.
      isProcessing: payment.isProcessing && !payment.resume,
      pay,
      isPaying,
    },
    complete:
      waiting && paymentTypeIsNotSaved(paymentType)
        ? () => payment.payAtGateway(bill, waiting.requestId, paymentType)
        : undefined,
    cancel: waiting && cancel,
    isCanceling,
  };
}
