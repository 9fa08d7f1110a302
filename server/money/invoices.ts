import { isSameId } from '@/data/helpers/ids';
import { getSumRounded } from '@/data/helpers/prices';
import { getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/helpers/timeZones';
import type { Bill } from '@/data/records/bill';
import type { BillItem, BillItemUpcoming } from '@/data/records/billItem';
import type { Company } from '@/data/records/company';
import type { CoveredGoods } from '@/data/records/goods';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { findOrganization } from '../access';
import type { Data } from '../data/data';
import { removeWhere } from '../records';
import { createId } from '../secrets';
import { getTaxAmount, sumGross, takePart } from './lineAmounts';
import { isMember } from './payers';

/** A line as the server keeps it. */
export interface KeptBillItem extends BillItem {
  /** What was bought, or the subscription that it bills. */
  goods?: CoveredGoods;
  itemRef?: string;
  /** How much of a billing period it bills. */
  share?: number;
  /** The line of an earlier invoice that this one corrects, or takes the place of. */
  corrects?: string;
  /** How much of its total is no longer charged since it was issued. */
  returned?: number;
}

/** A line that is to come onto an invoice. */
export type KeptUpcomingItem = Omit<KeptBillItem, 'id' | 'billRef'>;

export interface KeptBill extends Bill {
  /** The invoice that this one corrects, all of it or a part. */
  corrects?: string;
  upcomingItems: KeptUpcomingItem[];
  /** Kept once it is issued. */
  wording?: InvoiceWording;
}

/** All that an invoice says besides its numbers. */
export interface InvoiceWording {
  sellerLines: string[];
  payerLines: string[];
  bankLines: string[];
  /** At its midnight in UTC. */
  dueDay?: string;
  /** What its lines bill, by their id. */
  sold: Record<string, Partial<BillItem>>;
}

/** Who pays an issued invoice, as it names them: also once they have another name, or their record is gone. */
export const getPayerName = ({ wording }: KeptBill) => wording?.payerLines[0];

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
export function numberIssued(data: Data, bill: Bill) {
  const title = getNextTitle(data, bill.organizationRef, ({ finalizeDate }) => Boolean(finalizeDate));
  const draft = data.bills.find((each) => each.organizationRef === bill.organizationRef && each.title === title);
  if (draft) draft.title = bill.title;
  bill.title = title;
}

/** Lists sort the titles as text. */
export const getInvoiceTitle = (number: number) => `INV-${String(number).padStart(4, '0')}`;

/** The invoice that collects what a payer is charged with at a location until the end of their period. */
export const openActiveInvoice = (data: Data, organization: Organization, payer: InvoicePayer) =>
  openDraft(data, organization, payer, {
    isActive: true,
    endDate: findPayer(data, payer)?.planIntervalDateEnd ?? getMonthEnd(organization),
  });

/** The invoice that bills the first period of a subscription as that starts. */
export const openPrepaidInvoice = (data: Data, organization: Organization, payer: InvoicePayer) =>
  openDraft(data, organization, payer, { isPrepaid: true });

function openDraft(data: Data, organization: Organization, payer: InvoicePayer, kind: Partial<Bill>): Bill {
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
export function foretellItems(data: Data, payer: InvoicePayer, upcomingItems: BillItemUpcoming[], draft?: Bill) {
  const isOpen = (bill: Bill) => isCollecting(bill) && isOfPayer(bill, payer);
  for (const bill of data.bills.filter(isOpen)) {
    bill.upcomingItems = bill === draft ? upcomingItems : [];
    sumUp(data, bill);
  }
  removeWhere(data.bills, (bill) => isOpen(bill) && isEmpty(data, bill));
}

/** What a subscription costs comes by itself onto such an invoice, which is issued when its time has come. */
export const isCollecting = ({ finalizeDate, isActive, isPrepaid }: Bill) =>
  !finalizeDate && Boolean(isActive || isPrepaid);

export const isEmpty = (data: Data, bill: Bill) => listLines(data, bill).length + bill.upcomingItems.length === 0;

/** What somebody has bought until their plan ends is billed then, however long its period was to last. */
export function endCollecting(data: Data, payer: InvoicePayer) {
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
  item: Omit<KeptBillItem, 'billRef'>,
): KeptBillItem {
  return addLine(data, openActiveInvoice(data, organization, payer), item);
}

export function addLine(data: Data, bill: Bill, item: Omit<KeptBillItem, 'billRef'>): KeptBillItem {
  const { id: billRef, organizationRef } = bill;
  const { taxAmount = getTaxAmount(item) } = item;
  const billItem = { createDate: new Date().toISOString(), ...item, taxAmount, billRef, organizationRef };
  data.billItems.push(billItem);
  sumUp(data, bill);
  return billItem;
}

/** Changes a line on a draft. */
export function changeLine(data: Data, line: KeptBillItem, changes: Partial<BillItem>) {
  Object.assign(line, changes);
  line.taxAmount = getTaxAmount(line);
  sumUp(data, findInvoice(data, line));
  priceSale(data, line);
}

/** Takes a line off a draft. */
export function removeLine(data: Data, line: KeptBillItem) {
  removeWhere(data.billItems, (each) => each === line);
  sumUp(data, findInvoice(data, line));
  priceSale(data, line);
}

export function deleteDraft(data: Data, bill: KeptBill) {
  for (const line of listLines(data, bill)) removeLine(data, line);
  removeWhere(data.bills, (each) => each === bill);
}

/** Nobody pays an invoice any more. */
export function voidInvoice(data: Data, bill: KeptBill) {
  bill.voidDate = new Date().toISOString();
  for (const line of listLines(data, bill)) priceSale(data, line);
}

/** What is charged for a sale, oldest first. Nobody is, and nobody gets anything back, once the payer's record is gone. */
export function listCharging(data: Data, itemRef: string | null | undefined) {
  const isCharging = (line: KeptBillItem) => {
    const bill = findInvoice(data, line);
    return bill && !bill.voidDate && findPayer(data, bill);
  };
  return data.billItems.filter(
    (line) => itemRef && line.itemRef === itemRef && line.grossAmount >= 0 && isCharging(line),
  );
}

export const isLinePaid = (data: Data, line: KeptBillItem) =>
  findInvoice(data, line)?.transaction?.money?.status === 'APPROVED';

export const sumCharged = (lines: KeptBillItem[]) =>
  getSumRounded(lines.reduce((sum, { grossAmount, returned = 0 }) => sum + grossAmount - returned, 0));

/** A sale costs what its lines charge together. What was cancelled goes on to say what it was to cost. */
export function priceSale(data: Data, { itemRef }: KeptBillItem) {
  const { deskBookings, eventUsers, orders, roomBookings } = data;
  for (const sales of itemRef ? [roomBookings, deskBookings, eventUsers, orders] : []) {
    const { billItem } = sales.find(({ deleteDate, id }) => id === itemRef && !deleteDate) ?? {};
    const lines = billItem && listCharging(data, itemRef);
    if (lines) Object.assign(billItem, takePart(billItem, sumCharged(lines)), { billRef: lines.at(-1)?.billRef ?? '' });
  }
}

/** Whether an invoice is issued with the end of its period. While a location's invoicing is off, somebody has to do it. */
export const isIssuedByItself = (data: Data, bill: Bill) =>
  Boolean(findPayer(data, bill)?.billAutoFinalize && findLocation(data, bill).chargeCardEnabled);

export const findLocation = (data: Data, { organizationRef }: Pick<Bill, 'organizationRef'>) =>
  findOrganization({ data }, organizationRef);

/** The invoice on which a line stands. */
export const findInvoice = ({ bills }: Data, { billRef }: Pick<BillItem, 'billRef'>): KeptBill | undefined =>
  bills.find(({ id }) => id === billRef);

export const listLines = ({ billItems }: Data, { id }: Bill) => billItems.filter(({ billRef }) => billRef === id);

function sumUp(data: Data, bill: Bill | undefined) {
  if (!bill) return;
  const amount = sumGross(listLines(data, bill));
  Object.assign(bill, { amount, amountWithUpcomingItems: getSumRounded(amount + sumGross(bill.upcomingItems)) });
}
