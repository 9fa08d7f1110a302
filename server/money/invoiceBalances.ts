import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import { roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import { findOrganization } from '../access';
import type { Data } from '../data/data';
import { belongsToPayer, findPayer, isEmpty, type PayerRef } from './invoices';

/** Whether a payer has a draft with charges, or an invoice whose payment or refund isn't completed. */
export const hasOpenInvoices = (data: Data, payer: PayerRef) =>
  data.bills.some((bill) => {
    if (!belongsToPayer(bill, payer) || bill.voidDate) return false;
    if (!bill.finalizeDate) return !isEmpty(data, bill);
    return bill.transaction ? transactionMoneyStatusIsPending(bill.transaction) : bill.amountWithUpcomingItems !== 0;
  });

/** Amounts due are negative. Invoices with a payment in progress don't count, unless the payment fails. */
export function getInvoiceBalances(data: Data, payer: PayerRef) {
  const bills = data.bills.filter((bill) => belongsToPayer(bill, payer));
  const open = bills.filter(({ isActive, transaction, voidDate }) => !isActive && !transaction && !voidDate);
  const getBalances = (currencyCode: string) => {
    const ofCurrency = open.filter((bill) => bill.currencyCode === currencyCode);
    const owe = (owed: Bill[]) => -roundSum(owed.reduce((sum, bill) => sum + bill.amountWithUpcomingItems, 0));
    return {
      // Exclude refunds, because they don't reduce what the payer has to pay.
      billBalanceToPay: owe(ofCurrency.filter(({ amount, finalizeDate }) => finalizeDate && amount > 0)),
      billBalanceTotal: owe(ofCurrency),
    };
  };
  const { currencyCode } = findOrganization({ data }, findPayer(data, payer)?.organizationRef);
  const former = new Set(bills.map((bill) => bill.currencyCode).filter((currency) => currency !== currencyCode));
  const formerBalances = [...former].map((currency) => [currency, getBalances(currency)]);
  return {
    ...getBalances(currencyCode),
    ...(former.size > 0 && { billBalancesFormer: Object.fromEntries(formerBalances) }),
    billAutoChargeFailed: open.some(({ autoChargeFailed, finalizeDate }) => finalizeDate && autoChargeFailed),
  };
}
