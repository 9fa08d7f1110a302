import { getPriceRoundedToCurrencyFraction } from '@/data/money/prices';
import { getGrossPrice } from '@/data/money/taxes';
import { BILL_ITEM_TYPE_CUSTOM, type BillItem } from '@/data/records/billItem';
import { getTaxAmount } from '../../money/lineAmounts';

interface CustomLineInput {
  description: string;
  /** Price per unit, excluding tax unless `taxIsInclusive` is set. */
  amount: number;
  quantity: number;
  /** Undefined if the location has disabled taxes. */
  taxRate?: number;
  taxIsInclusive?: boolean;
}

/** Calculates the total and the tax of a line that an administrator enters. */
export function createCustomLine(line: CustomLineInput, currencyCode: string): Omit<BillItem, 'id' | 'billRef'> {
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

/** Returns the name of the item that a line charges. */
export function getLineTitle(line: Partial<BillItem>): string {
  const { custom, plan, planAddon, roomBooking, deskBooking, eventUser, order, creditOption } = line;
  if (creditOption) return `${creditOption.amount} Credits`;
  const billed =
    custom ?? plan ?? planAddon ?? roomBooking?.room ?? deskBooking?.desk ?? eventUser?.event ?? order?.product;
  return billed?.title ?? '';
}
