interface DatedRecord {
  id: string;
  date: string;
}

/** Sorts transactions by date, latest first. If the dates are equal, the greater id comes first. */
export const getSortedBalanceHistoryByDate = <Item extends DatedRecord>(transactions: Item[]): Item[] =>
  transactions
    .map((transaction) => ({ transaction, time: Date.parse(transaction.date) || 0 }))
    .sort((one, other) => other.time - one.time || (one.transaction.id < other.transaction.id ? 1 : -1))
    .map(({ transaction }) => transaction);
