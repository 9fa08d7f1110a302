/**
 * Formats an amount in its currency. If it is invoiced in another currency, that one comes first: "$11.00 (€10.00)".
 */
export function formatAmount({
  altAmount = 0,
  altCurrencyCode,
  amount,
  currencyCode,
  intl,
}: {
  altAmount?: number;
  altCurrencyCode?: string;
  amount: number;
  currencyCode: string;
  intl: { formatNumber: (value: number, options: { style: 'currency'; currency: string }) => string };
}): string {
  const format = (value: number, currency: string) => intl.formatNumber(value, { style: 'currency', currency });
  const own = format(amount, currencyCode);
  return altCurrencyCode ? `${format(altAmount, altCurrencyCode)} (${own})` : own;
}
