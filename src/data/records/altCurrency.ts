/** An additional currency in which a location shows prices. */
export interface AltCurrency {
  id: string;
  organizationRef: string;
  currencyCode: string;
  exchangeRate: number;
  isAutoUpdate?: boolean;
}
