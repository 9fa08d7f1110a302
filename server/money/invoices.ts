import { isSameId } from '@/data/comparison/ids';
import { getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import type { BillItem, UpcomingBillItem } from '@/data/records/billItem';
import type { Company } from '@/data/records/company';
import type { PlanGoods } from '@/data/records/goods';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { findOrganization } from '../access';
import type { Data } from '../data/data';
import { removeWhere } from '../records';
import { createId } from '../secrets';
import { getPartialLineAmounts, getTaxAmount, sumGross } from './lineAmounts';
import { isMembership } from './payers';

/** An invoice line with the internal fields of the server. */
export interface StoredBillItem extends BillItem {
  /** The type and id of the purchased record, or the id of the subscription that the line bills. */
  goods?: PlanGoods;
  itemRef?: string;
  /** The share of a billing period that the line bills. */
  share?: number;
  /** The line of an earlier invoice that this one corrects or replaces. */
  corrects?: string;
  /** The part of the total that is no longer charged since the invoice was issued. */
  returned?: number;
}

/** A line that will be added to an invoice. */
export type StoredUpcomingItem = Omit<StoredBillItem, 'id' | 'billRef'>;

export interface StoredBill extends Bill {
  /** The invoice that this one corrects, fully or in part. */
  corrects?: string;
  upcomingItems: StoredUpcomingItem[];
  /** Set when the invoice is issued. */
  wording?: InvoiceTexts;
}

/** All texts of an issued invoice. They don't change when the records do. */
export interface InvoiceTexts {
  sellerLines: string[];
  payerLines: string[];
  bankLines: string[];
  /** Midnight of that day in UTC. */
  dueDay?: string;
  /** The purchased records, by the id of their line. */
  sold: Record<string, Partial<BillItem>>;
}

/** The payer's name on an issued invoice, even if the payer was renamed or deleted since. */
export const getPayerName = ({ wording }: StoredBill) => wording?.payerLines[0];

/** Either a company or a member. */
export type PayerRef = Pick<Bill, 'companyRef' | 'membershipRef'>;

export const belongsToPayer = (bill: PayerRef, payer: PayerRef) =>
  payer.companyRef ? bill.companyRef === payer.companyRef : isSameId(bill.membershipRef, payer.membershipRef);

/** Returns undefined if the payer's record was deleted. */
export const findPayer = (data: Data, { companyRef, membershipRef }: PayerRef): Company | Membership | undefined =>
  companyRef
    ? data.companies.find(({ id }) => id === companyRef)
    : data.memberships.find(({ id }) => isSameId(id, membershipRef));

export const getPayerRef = (payer: Company | Membership): PayerRef =>
  isMembership(payer) ? { membershipRef: String(payer.id) } : { companyRef: payer.id };

/** Creates an empty draft. */
export function createInvoice(data: Data, organization: Organization, { companyRef, membershipRef }: PayerRef): Bill {
  const bill: Bill = {
    id: createId(),
    title: getNextInvoiceNumber(data, organization.id),
    organizationRef: organization.id,
    ...(companyRef ? { companyRef } : { membershipRef }),
    createDate: new Date().toISOString(),
    currencyCode: organization.currencyCode,
    timezoneId: organization.timezoneId,
    amount: 0,
    amountWithUpcomingItems: 0,
    upcomingItems: [],
  };
  data.bills.push(bill);
  return bill;
}

const getNextInvoiceNumber = (data: Data, organizationRef: string, isCounted: (bill: Bill) => boolean = () => true) => {
  const bills = data.bills.filter((bill) => bill.organizationRef === organizationRef && isCounted(bill));
  return formatInvoiceNumber(Math.max(0, ...bills.map(({ title }) => Number(title.match(/\d+$/)?.[0] ?? 0))) + 1);
};

/**
 * Numbers an issued invoice, without gaps between the issued invoices of a location. If a draft has that number
 * already, the two swap their numbers.
 */
export function assignInvoiceNumber(data: Data, bill: Bill) {
  const title = getNextInvoiceNumber(data, bill.organizationRef, ({ finalizeDate }) => Boolean(finalizeDate));
  const draft = data.bills.find((each) => each.organizationRef === bill.organizationRef && each.title === title);
  if (draft) draft.title = bill.title;
  bill.title = title;
}

/** Padded with zeros, because lists sort titles as text. */
export const formatInvoiceNumber = (number: number) => `INV-${String(number).padStart(4, '0')}`;

/** Returns the draft that collects a payer's charges at a location until the end of their billing period. */
export const findOrCreateActiveDraft = (data: Data, organization: Organization, payer: PayerRef) =>
  findOrCreateDraft(data, organization, payer, {
    isActive: true,
    endDate: findPayer(data, payer)?.planIntervalDateEnd ?? getMonthEnd(organization),
  });

/** Returns the draft that bills the first period of a subscription when it starts. */
export const findOrCreatePrepaidDraft = (data: Data, organization: Organization, payer: PayerRef) =>
  findOrCreateDraft(data, organization, payer, { isPrepaid: true });

function findOrCreateDraft(data: Data, organization: Organization, payer: PayerRef, kind: Partial<Bill>): Bill {
  const { currencyCode, id: organizationRef } = organization;
  const wanted = Object.entries({ ...kind, currencyCode, organizationRef });
  const current = data.bills.find(
    (bill) =>
      !bill.finalizeDate &&
      belongsToPayer(bill, payer) &&
      wanted.every(([name, value]) => bill[name as keyof Bill] === value),
  );
  return current ?? Object.assign(createInvoice(data, organization, payer), kind);
}

/** Sets the upcoming items of a draft. Removes those of the payer's other drafts, and deletes empty drafts. */
export function updateUpcomingItems(data: Data, payer: PayerRef, upcomingItems: UpcomingBillItem[], draft?: Bill) {
  const isOpen = (bill: Bill) => isCollectingCharges(bill) && belongsToPayer(bill, payer);
  for (const bill of data.bills.filter(isOpen)) {
    bill.upcomingItems = bill === draft ? upcomingItems : [];
    updateTotal(data, bill);
  }
  removeWhere(data.bills, (bill) => isOpen(bill) && isEmpty(data, bill));
}

/** Whether an invoice is a draft to which charges are added automatically. */
export const isCollectingCharges = ({ finalizeDate, isActive, isPrepaid }: Bill) =>
  !finalizeDate && Boolean(isActive || isPrepaid);

export const isEmpty = (data: Data, bill: Bill) => listLines(data, bill).length + bill.upcomingItems.length === 0;

/** Ends the period of a payer's current draft early, because their plan has ended. */
export function endDraftPeriod(data: Data, payer: PayerRef) {
  const now = new Date().toISOString();
  for (const bill of data.bills)
    if (bill.isActive && belongsToPayer(bill, payer) && (bill.endDate ?? now) > now) bill.endDate = now;
}

/** Payers without a plan are billed monthly. */
function getMonthEnd({ timezoneId }: Organization) {
  const { year, month } = getDateObjectFromInTimezone({ date: Date.now(), timezoneId });
  const dateObject = month === 11 ? { year: year + 1, month: 0, day: 1 } : { year, month: month + 1, day: 1 };
  return new Date(getDateStartInTimezone({ dateObject, timezoneId })).toISOString();
}

export function addToActiveDraft(
  data: Data,
  organization: Organization,
  payer: PayerRef,
  item: Omit<StoredBillItem, 'billRef'>,
): StoredBillItem {
  return addInvoiceLine(data, findOrCreateActiveDraft(data, organization, payer), item);
}

export function addInvoiceLine(data: Data, bill: Bill, item: Omit<StoredBillItem, 'billRef'>): StoredBillItem {
  const { id: billRef, organizationRef } = bill;
  const { taxAmount = getTaxAmount(item) } = item;
  const billItem = { createDate: new Date().toISOString(), ...item, taxAmount, billRef, organizationRef };
  data.billItems.push(billItem);
  updateTotal(data, bill);
  return billItem;
}

/** Changes a line of a draft. */
export function updateLine(data: Data, line: StoredBillItem, changes: Partial<BillItem>) {
  Object.assign(line, changes);
  line.taxAmount = getTaxAmount(line);
  updateTotal(data, findInvoice(data, line));
  recalculatePurchasePrice(data, line);
}

/** Removes a line from a draft. */
export function removeLine(data: Data, line: StoredBillItem) {
  removeWhere(data.billItems, (each) => each === line);
  updateTotal(data, findInvoice(data, line));
  recalculatePurchasePrice(data, line);
}

export function deleteDraft(data: Data, bill: StoredBill) {
  for (const line of listLines(data, bill)) removeLine(data, line);
  removeWhere(data.bills, (each) => each === bill);
}

export function voidInvoice(data: Data, bill: StoredBill) {
  bill.voidDate = new Date().toISOString();
  for (const line of listLines(data, bill)) recalculatePurchasePrice(data, line);
}

/**
 * The invoice lines that charge for a sale, oldest first. Excludes voided invoices, and deleted payers, who neither pay
 * nor get refunds.
 */
export function listChargedLines(data: Data, itemRef: string | null | undefined) {
  const isCharging = (line: StoredBillItem) => {
    const bill = findInvoice(data, line);
    return bill && !bill.voidDate && findPayer(data, bill);
  };
  return data.billItems.filter(
    (line) => itemRef && line.itemRef === itemRef && line.grossAmount >= 0 && isCharging(line),
  );
}

export const isLinePaid = (data: Data, line: StoredBillItem) =>
  findInvoice(data, line)?.transaction?.money?.status === 'APPROVED';

export const sumLineCharges = (lines: StoredBillItem[]) =>
  roundSum(lines.reduce((sum, { grossAmount, returned = 0 }) => sum + grossAmount - returned, 0));

/** Sets the price of a sale to the total of its invoice lines. Cancelled sales keep their last price. */
export function recalculatePurchasePrice(data: Data, { itemRef }: StoredBillItem) {
  const { deskBookings, eventUsers, orders, roomBookings } = data;
  for (const sales of itemRef ? [roomBookings, deskBookings, eventUsers, orders] : []) {
    const { billItem } = sales.find(({ deleteDate, id }) => id === itemRef && !deleteDate) ?? {};
    const lines = billItem && listChargedLines(data, itemRef);
    if (lines)
      Object.assign(billItem, getPartialLineAmounts(billItem, sumLineCharges(lines)), {
        billRef: lines.at(-1)?.billRef ?? '',
      });
  }
}

/**
 * Whether an invoice is issued automatically at the end of its period. If the location has turned off invoicing, an
 * administrator has to issue it.
 */
export const isIssuedAutomatically = (data: Data, bill: Bill) =>
  Boolean(findPayer(data, bill)?.billAutoFinalize && findLocation(data, bill).chargeCardEnabled);

export const findLocation = (data: Data, { organizationRef }: Pick<Bill, 'organizationRef'>) =>
  findOrganization({ data }, organizationRef);

export const findInvoice = ({ bills }: Data, { billRef }: Pick<BillItem, 'billRef'>): StoredBill | undefined =>
  bills.find(({ id }) => id === billRef);

export const listLines = ({ billItems }: Data, { id }: Bill) => billItems.filter(({ billRef }) => billRef === id);

function updateTotal(data: Data, bill: Bill | undefined) {
  if (!bill) return;
  const amount = sumGross(listLines(data, bill));
  Object.assign(bill, { amount, amountWithUpcomingItems: roundSum(amount + sumGross(bill.upcomingItems)) });
}
