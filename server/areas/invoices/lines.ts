import { getPriceRoundedToCurrencyFraction } from '@/data/money/prices';
import { getGrossPrice } from '@/data/money/taxes';
import { BILL_ITEM_TYPE_CUSTOM, type BillItem } from '@/data/records/billItem';
import { getTaxAmount } from '../../money/lineAmounts';

interface EnteredLine {
  description: string;
  /** Of one, before an exclusive tax. */
  amount: number;
  quantity: number;
  /** Absent where nothing is taxed. */
  taxRate?: number;
  taxIsInclusive?: boolean;
}

/** A line that an administrator writes, with what it comes to and the tax in it. */
export function createLineAmounts(line: EnteredLine, currencyCode: string): Omit<BillItem, 'id' | 'billRef'> {
  const { description: title, amount: unitAmount, quantity, taxRate, taxIsInclusive } = line;
  const taxEnabled = taxRate !== undefined;
  const price = getGrossPrice({ price: unitAmount * quantity, taxEnabled, taxIsInclusive, taxRate });
  const grossAmount = getPriceRoundedToCurrencyFraction(price, currencyCode);
  return {
    ...line,
    type: BILL_ITEM_TYPE_CUSTOM,
    currencyCode,
    grossAmount,
    taxAmount: getTaxAmount({ currencyCode, grossAmount, taxRate }),
    custom: { title, unitAmount, quantity },
  };
}

/** The name of what somebody paid for. */
export function getLineTitle(line: Partial<BillItem>): string {
  const { custom, plan, planAddon, roomBooking, deskBooking, eventUser, order, creditOption } = line;
  if (creditOption) return `${creditOption.amount} Credits`;
  const billed =
    custom ?? plan ?? planAddon ?? roomBooking?.room ?? deskBooking?.desk ?? eventUser?.event ?? order?.product;
  return billed?.title ?? '';
}
