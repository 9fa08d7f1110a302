import type { Bill } from '@/data/records/bill';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_EXTERNAL } from '@/data/records/paymentType';
import { type Quote, useQuote } from '@/features/payments/checkout/useQuote';
import { fetchPaymentMethodsBill } from '../api/fetchPaymentMethodsBill';
import { getBillState, isBillPayable, isBillRefund } from '../rules/billStates';

/** How an invoice can be paid, as long as it has to be. */
export function useBillQuote(bill: Bill | undefined, role?: 'admin'): Quote {
  return useQuote(fetchPaymentMethodsBill, bill && isBillPayable(bill) ? { billId: bill.id, role } : undefined);
}

interface BillQuoteForAdministrators {
  /** The payer's cards. */
  quote: Quote;
  /** Stands for money that came in another way. */
  external?: PaymentMethodOption;
}

export function useBillQuoteForAdministrators(bill: Bill | undefined): BillQuoteForAdministrators {
  const quote = useBillQuote(bill, 'admin');
  // What somebody gets back, and no payment service gives them, is given to them outside the app.
  const external =
    bill && getBillState(bill) === 'unpaid' && isBillRefund(bill)
      ? { type: PAYMENT_TYPE_EXTERNAL }
      : quote.paymentMethods.find(({ type }) => type === PAYMENT_TYPE_EXTERNAL);
  const paymentMethods = quote.paymentMethods.filter((method) => method !== external);
  const paymentMethod = quote.paymentMethod === external ? paymentMethods[0] : quote.paymentMethod;
  return { quote: { ...quote, paymentMethods, paymentMethod }, external };
}
