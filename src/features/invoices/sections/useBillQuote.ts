import type { Bill } from '@/data/records/bill';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_EXTERNAL } from '@/data/records/paymentType';
import { type Quote, useQuote } from '@/features/payments/checkout/useQuote';
import { fetchPaymentMethodsBill } from '../api/fetchPaymentMethodsBill';
import { getBillState, isBillPayable, isBillRefund } from '../rules/billStates';

/** Returns the payment methods for an invoice, if it can be paid. */
export function useBillQuote(bill: Bill | undefined, role?: 'admin'): Quote {
  return useQuote(fetchPaymentMethodsBill, bill && isBillPayable(bill) ? { billId: bill.id, role } : undefined);
}

interface BillQuoteForAdministrators {
  /** The saved cards of the payer. */
  quote: Quote;
  /** Payment method for money that was received outside the app. */
  external?: PaymentMethodOption;
}

export function useBillQuoteForAdministrators(bill: Bill | undefined): BillQuoteForAdministrators {
  const quote = useBillQuote(bill, 'admin');
  // Refunds that no gateway has paid out are paid outside the app.
  const external =
    bill && getBillState(bill) === 'unpaid' && isBillRefund(bill)
      ? { type: PAYMENT_TYPE_EXTERNAL }
      : quote.paymentMethods.find(({ type }) => type === PAYMENT_TYPE_EXTERNAL);
  const paymentMethods = quote.paymentMethods.filter((method) => method !== external);
  const paymentMethod = quote.paymentMethod === external ? paymentMethods[0] : quote.paymentMethod;
  return { quote: { ...quote, paymentMethods, paymentMethod }, external };
}
