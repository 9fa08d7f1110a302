import { getPriceCredits } from '@/data/helpers/prices';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import type { Data } from './data/data';
import { removeWhere } from './records';
import { createId } from './secrets';

type InvoicePayer = Pick<Bill, 'companyRef' | 'membershipRef'>;

/** The invoice that collects what a payer buys at a location. It opens with the first purchase. */
function findActiveInvoice(data: Data, { id: organizationRef, ...organization }: Organization, payer: InvoicePayer) {
  const current = data.bills.find(
    (bill) =>
      bill.isActive &&
      bill.organizationRef === organizationRef &&
      bill.companyRef === payer.companyRef &&
      bill.membershipRef === payer.membershipRef,
  );
  if (current) return current;
  const bill: Bill = {
    id: createId(),
    title: `Invoice ${2041 + data.bills.length}`,
    organizationRef,
    ...payer,
    createDate: new Date().toISOString(),
    currencyCode: organization.currencyCode,
    timezoneId: organization.timezoneId,
    amount: 0,
    amountWithUpcomingItems: 0,
    upcomingItems: [],
    isActive: true,
  };
  data.bills.push(bill);
  return bill;
}

export function addToInvoice(
  data: Data,
  organization: Organization,
  payer: InvoicePayer,
  item: Omit<BillItem, 'billRef'>,
): BillItem {
  const bill = findActiveInvoice(data, organization, payer);
  const billItem = {
    ...item,
    billRef: bill.id,
    organizationRef: organization.id,
    createDate: new Date().toISOString(),
  };
  data.billItems.push(billItem);
  sumUp(data, bill.id);
  return billItem;
}

export function changeOnInvoice(data: Data, billItem: BillItem, changes: Partial<BillItem>) {
  Object.assign(billItem, changes);
  sumUp(data, billItem.billRef);
}

export function removeFromInvoice(data: Data, billItem: BillItem) {
  removeWhere(data.billItems, ({ id }) => id === billItem.id);
  sumUp(data, billItem.billRef);
}

/** An invoice that was issued stays as it is. */
function sumUp(data: Data, billRef: string) {
  const bill = data.bills.find(({ id, isActive }) => id === billRef && isActive);
  if (!bill) return;
  const items = data.billItems.filter((item) => item.billRef === billRef);
  const amount = getPriceCredits(items.reduce((sum, { grossAmount }) => sum + grossAmount, 0));
  Object.assign(bill, { amount, amountWithUpcomingItems: amount });
}
