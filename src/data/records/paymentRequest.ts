/** A payment at a gateway that a purchase opened; the gateway's page is asked for by it. */
export interface PaymentRequest {
  id: string;
}
