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
import { notificationAsyncSuccess } from '@/ui/device/haptics';
import { fetchBillCancelPayment } from '../api/fetchBillCancelPayment';
import { fetchBillPay } from '../api/fetchBillPay';
import { fetchBillWithBalance } from '../api/fetchBillWithBalance';

interface BillPaymentOptions {
  bill: Bill;
  quote: Quote;
}

interface BillPayment {
  purchase: Purchase<Bill>;
  /** Goes on with a payment that waits at a gateway; absent when there is none. */
  complete?: () => void;
  /** Gives up a payment that waits, wherever that is, so that the invoice can be paid in another way. */
  cancel?: () => void;
  isCanceling: boolean;
}

/** Pays an invoice: with a card that was kept, or on the page of a gateway. */
export function useBillPayment({ bill, quote }: BillPaymentOptions): BillPayment {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { id: billId, paymentType } = bill;
  const refetch = async (paid: Bill): Promise<Bill> => {
    const latest = (await dispatch(fetchBillWithBalance({ billId }))).payload.bill;
    const money = paid.transaction?.money;
    if (latest.transaction || !money) return latest;
    // What a gateway didn't get is to be paid as before: the invoice knows nothing of it any more.
    return { ...latest, transaction: { money: { ...money, status: 'FAILED' } } };
  };
  const cancelPayment = () => dispatch(fetchBillCancelPayment({ billId }));
  const { end, ...payment } = usePayment<Bill>({ refetch, cancel: cancelPayment });

  // Somebody may have taken the card away.
  const fail = (error: unknown) => {
    alertError(getAlertErrorOptions(error, intl));
    quote.reload();
  };

  const { submit: pay, isSubmitting: isPaying } = useSubmit(
    async ({ id: paymentMethodId, type }: PaymentMethodOption) => {
      payment.reset();
      const { price } = quote;
      logGABeginCheckoutEvent(price && { currency: price.currencyCode, value: price.moneyGrossAmount });
      const answer = dispatch(fetchBillPay({ billId, paymentMethodId, paymentType: type }));
      const { payload } = await answer.catch(async (error) => {
        // The invoice knows whether it was paid, though nobody has heard so.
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
      // Whoever closes the gateway's page too early finds the invoice again, with the way back there.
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
