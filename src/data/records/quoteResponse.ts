import type { PaymentMethodOption } from './paymentMethodOption';
import type { PaymentPrice } from './paymentPrice';

/** Price and payment methods for a purchase. */
export interface QuoteResponse<Price extends PaymentPrice = PaymentPrice> {
  paymentMethods: PaymentMethodOption[];
  price: Price;
}
