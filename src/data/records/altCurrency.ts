/** A further currency in which a location shows its prices. */
export interface AltCurrency {
  id: string;
  organizationRef: string;
  currencyCode: string;
  exchangeRate: number;
  isAutoUpdate?: boolean;
}
