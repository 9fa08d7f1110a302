/** One way to pay for one purchase, as the server offers it beside the price. */
export interface PaymentMethodOption {
  type: string;
  /** Of a saved card; sent back unchanged. */
  id?: string | number;
  /** Name of a saved card. */
  label?: string;
  company?: { title: string };
  /** What the payer holds, of credits or day passes. */
  balance?: number;
  /** The location that the credits belong to. */
  organizationRef?: string;
  organizationTitle?: string;
  /** Of the credits of another location, the share that may be spent here, and what is left of it. */
  quotePercent?: number;
  balanceInBranch?: number;
  /** The membership that pays. */
  membershipRefOwner?: number | string;
  /** The company that pays with its balance or its invoice. */
  companyRef?: string;
  companyTitle?: string;
  isCreditsPurchaseAvailable?: boolean;
  isCreditsPurchaseAvailableByCompanyManager?: boolean;
  /** Of a price that an administrator types in. */
  currencyCode?: string;
  /** Offered only because the viewer is an administrator. */
  isAdminBadge?: boolean;
}
