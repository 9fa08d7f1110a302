/** A way to pay for a purchase, returned by the server together with the price. */
export interface PaymentMethodOption {
  type: string;
  /** Id of a saved card. Send it back unchanged. */
  id?: string | number;
  /** Name of a saved card. */
  label?: string;
  company?: { title: string };
  /** Balance of credits or day passes. */
  balance?: number;
  /** Location to which the credits belong. */
  organizationRef?: string;
  organizationTitle?: string;
  /** For credits of another location: the percentage that can be spent here, and the remaining amount. */
  quotePercent?: number;
  balanceInBranch?: number;
  /** The member who pays. */
  membershipRefOwner?: number | string;
  /** The company that pays, with its balance or invoice. */
  companyRef?: string;
  companyTitle?: string;
  isCreditsPurchaseAvailable?: boolean;
  isCreditsPurchaseAvailableByCompanyManager?: boolean;
  /** Currency for a price that the administrator enters. */
  currencyCode?: string;
  /** Whether the option is only available to administrators. */
  isAdminBadge?: boolean;
}
