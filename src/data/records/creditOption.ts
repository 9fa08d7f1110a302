/** A package of credits for sale. */
export interface CreditOption {
  id: string;
  organizationRef: string;
  amount: number;
  /** Price set by the administrator, excluding tax unless the location's prices include it. */
  price: number;
  /** Price for the viewer, calculated by the server. */
  priceDiscounted: number;
  description?: string;
  createDate: string;
}
