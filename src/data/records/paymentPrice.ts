/** What a purchase costs. Absent amounts are not accepted. */
export interface PaymentPrice {
  currencyCode: string;
  /** Of one unit (an hour, a seat for a day, a package), before an exclusive tax. */
  moneyUnitAmount?: number;
  creditsUnitAmount?: number;
  moneyAmount?: number;
  /** What the payer is charged, tax included. */
  moneyGrossAmount?: number;
  creditsAmount?: number;
  dayPassesAmount?: number;
  /** In percent; without it the purchase carries no tax. */
  taxRate?: number;
  taxIsInclusive?: boolean;
}
