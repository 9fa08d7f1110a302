/** What a member printed, as the location's printers count it: in black and white, and in colour. */
export interface PrintedPages {
  /** Their login at the printers. */
  printersUserId: number | string;
  printedMonthCurrentBnw: number;
  printedMonthCurrentColor: number;
  printedMonthPreviousBnw: number;
  printedMonthPreviousColor: number;
}
