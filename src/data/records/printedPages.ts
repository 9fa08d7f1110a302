/** Number of pages that a member has printed. */
export interface PrintedPages {
  /** The member's login at the printers. */
  printersUserId: number | string;
  printedMonthCurrentBnw: number;
  printedMonthCurrentColor: number;
  printedMonthPreviousBnw: number;
  printedMonthPreviousColor: number;
}
