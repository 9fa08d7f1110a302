/** Price of a purchase. The amount in money, credits or day passes is undefined if the buyer can't pay with them. */
export interface PaymentPrice {
  currencyCode: string;
  /** Price per unit, such as an hour, a seat for a day or a package. Excludes tax unless `taxIsInclusive`. */
  moneyUnitAmount?: number;
  creditsUnitAmount?: number;
  moneyAmount?: number;
  /** Amount charged, including tax. */
  moneyGrossAmount?: number;
  creditsAmount?: number;
  dayPassesAmount?: number;
  /** In percent; undefined if no tax applies. */
  taxRate?: number;
  taxIsInclusive?: boolean;
}
