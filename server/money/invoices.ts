import { isSameId } from '@/data/comparison/ids';
import { getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import type { BillItem, BillItemUpcoming } from '@/data/records/billItem';
import type { Company } from '@/data/records/company';
import type { PlanGoods } from '@/data/records/goods';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { findOrganization } from '../access';
import type { Data } from '../data/data';
import { removeWhere } from '../records';
import { createId } from '../secrets';
import { getTaxAmount, splitLineAmounts, sumGross } from './lineAmounts';
import { isMember } from './payers';

/** A line as the server keeps it. */
export interface StoredBillItem extends BillItem {
  /** What was bought, or the subscription that it bills. */
  goods?: PlanGoods;
  itemRef?: string;
  /** How much of a billing period it bills. */
  share?: number;
  /** The line of an earlier invoice that this one corrects, or takes the place of. */
  corrects?: string;
  /** How much of its total is no longer charged since it was issued. */
  returned?: number;
}

/** A line that is to come onto an invoice. */
export type StoredUpcomingItem = Omit<StoredBillItem, 'id' | 'billRef'>;

export interface StoredBill extends Bill {
  /** The invoice that this one corrects, all of it or a part. */
  corrects?: string;
  upcomingItems: StoredUpcomingItem[];
  /** Kept once it is issued. */
  wording?: InvoiceTexts;
}

/** All that an invoice says besides its numbers. */
export interface InvoiceTexts {
  sellerLines: string[];
  payerLines: string[];
  bankLines: string[];
  /** At its midnight in UTC. */
  dueDay?: string;
  /** What its lines bill, by their id. */
  sold: Record<string, Partial<BillItem>>;
}

/** Who pays an issued invoice, as it names them: also once they have another name, or their record is gone. */
export const getPayerName = ({ wording }: StoredBill) => wording?.payerLines[0];

/** A company or a member, by the one that is there. */
export type InvoicePayer = Pick<Bill, 'companyRef' | 'membershipRef'>;

export const isOfPayer = (bill: InvoicePayer, payer: InvoicePayer) =>
  payer.companyRef ? bill.companyRef === payer.companyRef : isSameId(bill.membershipRef, payer.membershipRef);

/** Who pays an invoice; nobody any more once their record is gone. */
export const findPayer = (data: Data, { companyRef, membershipRef }: InvoicePayer): Company | Membership | undefined =>
  companyRef
    ? data.companies.find(({ id }) => id === companyRef)
    : data.memberships.find(({ id }) => isSameId(id, membershipRef));

export const getInvoicePayer = (payer: Company | Membership): InvoicePayer =>
  isMember(payer) ? { membershipRef: String(payer.id) } : { companyRef: payer.id };

/** An empty draft. */
export function createInvoice(
  data: Data,
  organization: Organization,
  { companyRef, membershipRef }: InvoicePayer,
): Bill {
  const bill: Bill = {
    id: createId(),
    title: getNextTitle(data, organization.id),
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

const getNextTitle = (data: Data, organizationRef: string, isCounted: (bill: Bill) => boolean = () => true) => {
  const bills = data.bills.filter((bill) => bill.organizationRef === organizationRef && isCounted(bill));
  return getInvoiceTitle(Math.max(0, ...bills.map(({ title }) => Number(title.match(/\d+$/)?.[0] ?? 0))) + 1);
};

/**
 * Those that were issued at a location are numbered without gaps. Drafts come and go: the one that had the next number
 * gets that of the draft which is issued before it.
 */
export function countIssuedInvoices(data: Data, bill: Bill) {
  const title = getNextTitle(data, bill.organizationRef, ({ finalizeDate }) => Boolean(finalizeDate));
  const draft = data.bills.find((each) => each.organizationRef === bill.organizationRef && each.title === title);
  if (draft) draft.title = bill.title;
  bill.title = title;
}

/** Lists sort the titles as text. */
export const getInvoiceTitle = (number: number) => `INV-${String(number).padStart(4, '0')}`;

/** The invoice that collects what a payer is charged with at a location until the end of their period. */
export const findOrCreateActiveInvoice = (data: Data, organization: Organization, payer: InvoicePayer) =>
  findOrCreateDraft(data, organization, payer, {
    isActive: true,
    endDate: findPayer(data, payer)?.planIntervalDateEnd ?? getMonthEnd(organization),
  });

/** The invoice that bills the first period of a subscription as that starts. */
export const findOrCreatePrepaidInvoice = (data: Data, organization: Organization, payer: InvoicePayer) =>
  findOrCreateDraft(data, organization, payer, { isPrepaid: true });

function findOrCreateDraft(data: Data, organization: Organization, payer: InvoicePayer, kind: Partial<Bill>): Bill {
  const { currencyCode, id: organizationRef } = organization;
  const wanted = Object.entries({ ...kind, currencyCode, organizationRef });
  const current = data.bills.find(
    (bill) =>
      !bill.finalizeDate &&
      isOfPayer(bill, payer) &&
      wanted.every(([name, value]) => bill[name as keyof Bill] === value),
  );
  return current ?? Object.assign(createInvoice(data, organization, payer), kind);
}

/** Names on a draft what is going to come onto it. Nothing is to come onto the payer's others, and empty ones go. */
export function updateUpcomingItems(data: Data, payer: InvoicePayer, upcomingItems: BillItemUpcoming[], draft?: Bill) {
  const isOpen = (bill: Bill) => isCollectingCharges(bill) && isOfPayer(bill, payer);
  for (const bill of data.bills.filter(isOpen)) {
    bill.upcomingItems = bill === draft ? upcomingItems : [];
    updateTotal(data, bill);
  }
  removeWhere(data.bills, (bill) => isOpen(bill) && isEmpty(data, bill));
}

/** What a subscription costs comes by itself onto such an invoice, which is issued when its time has come. */
export const isCollectingCharges = ({ finalizeDate, isActive, isPrepaid }: Bill) =>
  !finalizeDate && Boolean(isActive || isPrepaid);

export const isEmpty = (data: Data, bill: Bill) => listLines(data, bill).length + bill.upcomingItems.length === 0;

/** What somebody has bought until their plan ends is billed then, however long its period was to last. */
export function endCollectingPeriod(data: Data, payer: InvoicePayer) {
  const now = new Date().toISOString();
  for (const bill of data.bills)
    if (bill.isActive && isOfPayer(bill, payer) && (bill.endDate ?? now) > now) bill.endDate = now;
}

/** Who has no plan is billed by the month. */
function getMonthEnd({ timezoneId }: Organization) {
  const { year, month } = getDateObjectFromInTimezone({ date: Date.now(), timezoneId });
  const dateObject = month === 11 ? { year: year + 1, month: 0, day: 1 } : { year, month: month + 1, day: 1 };
  return new Date(getDateStartInTimezone({ dateObject, timezoneId })).toISOString();
}

export function addToInvoice(
  data: Data,
  organization: Organization,
  payer: InvoicePayer,
  item: Omit<StoredBillItem, 'billRef'>,
): StoredBillItem {
  return addLine(data, findOrCreateActiveInvoice(data, organization, payer), item);
}

export function addLine(data: Data, bill: Bill, item: Omit<StoredBillItem, 'billRef'>): StoredBillItem {
  const { id: billRef, organizationRef } = bill;
  const { taxAmount = getTaxAmount(item) } = item;
  const billItem = { createDate: new Date().toISOString(), ...item, taxAmount, billRef, organizationRef };
  data.billItems.push(billItem);
  updateTotal(data, bill);
  return billItem;
}

/** Changes a line on a draft. */
export function changeLine(data: Data, line: StoredBillItem, changes: Partial<BillItem>) {
  Object.assign(line, changes);
  line.taxAmount = getTaxAmount(line);
  updateTotal(data, findInvoice(data, line));
  updatePriceOfSale(data, line);
}

/** Takes a line off a draft. */
export function removeLine(data: Data, line: StoredBillItem) {
  removeWhere(data.billItems, (each) => each === line);
  updateTotal(data, findInvoice(data, line));
  updatePriceOfSale(data, line);
}

export function deleteDraft(data: Data, bill: StoredBill) {
  for (const line of listLines(data, bill)) removeLine(data, line);
  removeWhere(data.bills, (each) => each === bill);
}

/** Nobody pays an invoice any more. */
export function voidInvoice(data: Data, bill: StoredBill) {
  bill.voidDate = new Date().toISOString();
  for (const line of listLines(data, bill)) updatePriceOfSale(data, line);
}

/** What is charged for a sale, oldest first. Nobody is, and nobody gets anything back, once the payer's record is gone. */
export function listChargingLines(data: Data, itemRef: string | null | undefined) {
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

/** A sale costs what its lines charge together. What was cancelled goes on to say what it was to cost. */
export function updatePriceOfSale(data: Data, { itemRef }: StoredBillItem) {
  const { deskBookings, eventUsers, orders, roomBookings } = data;
  for (const sales of itemRef ? [roomBookings, deskBookings, eventUsers, orders] : []) {
    const { billItem } = sales.find(({ deleteDate, id }) => id === itemRef && !deleteDate) ?? {};
    const lines = billItem && listChargingLines(data, itemRef);
    if (lines)
      Object.assign(billItem, splitLineAmounts(billItem, sumLineCharges(lines)), {
        billRef: lines.at(-1)?.billRef ?? '',
      });
  }
}

/** Whether an invoice is issued with the end of its period. While a location's invoicing is off, somebody has to do it. */
export const isIssuedAutomatically = (data: Data, bill: Bill) =>
  Boolean(findPayer(data, bill)?.billAutoFinalize && findLocation(data, bill).chargeCardEnabled);

export const findLocation = (data: Data, { organizationRef }: Pick<Bill, 'organizationRef'>) =>
  findOrganization({ data }, organizationRef);

/** The invoice on which a line stands. */
export const findInvoice = ({ bills }: Data, { billRef }: Pick<BillItem, 'billRef'>): StoredBill | undefined =>
  bills.find(({ id }) => id === billRef);

export const listLines = ({ billItems }: Data, { id }: Bill) => billItems.filter(({ billRef }) => billRef === id);

function updateTotal(data: Data, bill: Bill | undefined) {
  if (!bill) return;
  const amount = sumGross(listLines(data, bill));
  Object.assign(bill, { amount, amountWithUpcomingItems: roundSum(amount + sumGross(bill.upcomingItems)) });
}
