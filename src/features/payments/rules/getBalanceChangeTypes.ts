/** Returns the transaction types for a balance change by an administrator. Day passes always expire. */
export function getBalanceChangeTypes({ amount, isExpiring }: { amount: number; isExpiring: boolean }) {
  const action = amount > 0 ? 'TRANSFER' : 'CHARGE';
  return {
    credits: `TRANSACTION_CREDITS_TYPE_${action}_ADMIN_${isExpiring ? 'EXPIRING' : 'PERMANENT'}`,
    day_passes: `TRANSACTION_DAY_PASSES_TYPE_${action}_ADMIN_EXPIRING`,
  } as const;
}
