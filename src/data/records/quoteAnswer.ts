import type { PaymentMethodOption } from './paymentMethodOption';
import type { PaymentPrice } from './paymentPrice';

/** The server's answer to what something costs and how it can be paid. */
export interface QuoteAnswer<Price extends PaymentPrice = PaymentPrice> {
  paymentMethods: PaymentMethodOption[];
  price: Price;
}
