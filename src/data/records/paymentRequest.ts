/** A pending payment at a gateway. The id is part of the URL of the payment page. */
export interface PaymentRequest {
  id: string;
}
