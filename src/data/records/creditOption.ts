/** So many credits for a price, as a location sells them. */
export interface CreditOption {
  id: string;
  organizationRef: string;
  amount: number;
  /** What the administrator asks, before an exclusive tax. */
  price: number;
  /** What the viewer pays, worked out by the server. */
  priceDiscounted: number;
  description?: string;
  createDate: string;
}
