import { EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED } from '@/data/api/exceptions';
import { isSameId } from '@/data/helpers/ids';
import { transactionMoneyStatusIsPending } from '@/data/helpers/moneyTransactions';
import { getPriceRoundedToCurrencyFraction, getSumRounded } from '@/data/helpers/prices';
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
import { Refusal } from '../refusal';
import { createId } from '../secrets';
import { isMember } from './payers';

/** A line as the server keeps it. */
export interface KeptBillItem extends BillItem {
  /** What was bought. */
  goods?: CoveredGoods;
  itemRef?: string;
  /** The line of an earlier invoice that this one makes up for. */
  refundOf?: string;
}

/** A line that is to come onto an invoice. */
export type KeptUpcomingItem = Omit<KeptBillItem, 'id' | 'billRef'>;

export interface KeptBill extends Bill {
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
export function openActiveInvoice(data: Data, organization: Organization, payer: InvoicePayer): Bill {
  const endDate = findPayer(data, payer)?.planIntervalDateEnd ?? getMonthEnd(organization);
  const current = data.bills.find(
    (bill) =>
      bill.isActive &&
      bill.endDate === endDate &&
      bill.organizationRef === organization.id &&
      bill.currencyCode === organization.currencyCode &&
      isOfPayer(bill, payer),
  );
  return current ?? Object.assign(createInvoice(data, organization, payer), { isActive: true, endDate });
}

/** The invoice that bills the first period of a subscription as that starts. */
export function openPrepaidInvoice(data: Data, organization: Organization, payer: InvoicePayer): Bill {
  const current = data.bills.find(
    ({ currencyCode, finalizeDate, isPrepaid, ...bill }) =>
      isPrepaid && !finalizeDate && currencyCode === organization.currencyCode && isOfPayer(bill, payer),
  );
  return current ?? Object.assign(createInvoice(data, organization, payer), { isPrepaid: true });
}

/** Names on a draft what is going to come onto it. Nothing is to come onto the payer's others, and empty ones go. */
export function foretellItems(data: Data, payer: InvoicePayer, upcomingItems: BillItemUpcoming[], draft?: Bill) {
  const isOpen = (bill: Bill) => isCollecting(bill) && isOfPayer(bill, payer);
  for (const bill of data.bills.filter(isOpen)) {
    bill.upcomingItems = bill === draft ? upcomingItems : [];
    sumUp(data, bill.id);
  }
  removeWhere(data.bills, (bill) => isOpen(bill) && isEmpty(data, bill));
}

/** What a subscription costs comes by itself onto such an invoice, which is issued when its time has come. */
export const isCollecting = ({ finalizeDate, isActive, isPrepaid }: Bill) =>
  !finalizeDate && Boolean(isActive || isPrepaid);

export const isEmpty = (data: Data, bill: Bill) => listLines(data, bill).length + bill.upcomingItems.length === 0;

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

export function addLine(
  data: Data,
  { id: billRef, organizationRef }: Bill,
  item: Omit<KeptBillItem, 'billRef'>,
): KeptBillItem {
  const taxAmount = getTaxAmount(item);
  const billItem = { ...item, taxAmount, billRef, organizationRef, createDate: new Date().toISOString() };
  data.billItems.push(billItem);
  sumUp(data, billRef);
  return billItem;
}

/** The tax that is in the total of a line. What is given back has as much in it as what was charged. */
export function getTaxAmount({
  currencyCode,
  grossAmount,
  taxRate,
}: Pick<BillItem, 'currencyCode' | 'grossAmount' | 'taxRate'>): number | undefined {
  if (taxRate === undefined) return undefined;
  const taxAmount = Math.abs(grossAmount) - Math.abs(grossAmount) / (1 + taxRate / 100);
  return Math.sign(grossAmount) * getPriceRoundedToCurrencyFraction(taxAmount, currencyCode);
}

/**
 * Changes what a line charges, and gives the line that does so from then on. One that was issued stays as it is: it is
 * given back, and billed anew.
 */
export function changeOnInvoice(data: Data, billItem: KeptBillItem, changes: Partial<BillItem>): KeptBillItem {
  const bill = findCharging(data, billItem);
  if (!bill) throw new Refusal(EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED, 'No invoice charges it any more.');
  if (bill.finalizeDate) {
    giveBack(data, bill, billItem);
    return billLater(data, bill, { ...billItem, ...changes, refundOf: undefined });
  }
  Object.assign(billItem, changes);
  billItem.taxAmount = getTaxAmount(billItem);
  sumUp(data, bill.id);
  carryOverCredit(data, bill);
  return billItem;
}

/** Takes back what a line charges, from its draft or on the payer's next invoice. Tells whether it did charge anything. */
export function refundOnInvoice(data: Data, billItem: KeptBillItem): boolean {
  const bill = findCharging(data, billItem);
  if (!bill) return false;
  if (bill.finalizeDate) giveBack(data, bill, billItem);
  else {
    removeFromInvoice(data, billItem);
    carryOverCredit(data, bill);
  }
  return true;
}

/** What somebody is owed once a period has ended waits on their next invoice for what they buy then. */
export function carryOverCredit(data: Data, bill: Bill) {
  if (bill.endDate && !bill.finalizeDate && !isCollecting(bill)) keepCredit(data, bill);
}

/**
 * Gives the invoice on which a draft's lines are then. Who has left buys nothing more from which it could come off, and
 * neither does anybody while the location's invoicing is off: an administrator issues it, and gives it to them.
 */
function keepCredit(data: Data, bill: KeptBill): KeptBill {
  const organization = findLocation(data, bill);
  const payer = findPayer(data, bill);
  if (bill.amount >= 0 || !payer || payer.deleteDate || !organization.chargeCardEnabled) return bill;
  return moveLines(data, bill, openActiveInvoice(data, organization, bill));
}

/**
 * Whoever is owed something pays as much less for an invoice that is about to be issued. Where they are owed more than
 * it asks for, it isn't issued. Gives the invoice on which its lines are then.
 */
export function netCredits(data: Data, bill: KeptBill): KeptBill {
  const isCredit = (each: Bill) =>
    each !== bill &&
    !each.finalizeDate &&
    each.amount < 0 &&
    each.organizationRef === bill.organizationRef &&
    each.currencyCode === bill.currencyCode &&
    isOfPayer(each, bill);
  for (const credit of data.bills.filter(isCredit)) {
    if (bill.amountWithUpcomingItems <= 0) break;
    if (bill.amountWithUpcomingItems + credit.amount >= 0) moveLines(data, credit, bill);
    else if (bill.upcomingItems.length === 0) return moveLines(data, bill, credit);
  }
  return bill.upcomingItems.length === 0 ? keepCredit(data, bill) : bill;
}

/** Deletes a draft with its lines. What came onto it with others to be given back is still owed. */
export function deleteDraft(data: Data, bill: KeptBill) {
  const lines = listLines(data, bill);
  const refunds = lines.filter(({ refundOf }) => refundOf);
  if (refunds.length < lines.length && refunds.length > 0)
    moveLines(data, bill, openActiveInvoice(data, findLocation(data, bill), bill), refunds);
  removeWhere(data.billItems, ({ billRef }) => billRef === bill.id);
  removeWhere(data.bills, (each) => each === bill);
}

/** The draft that loses its lines goes, unless more is to come onto it. */
function moveLines(data: Data, from: Bill, to: KeptBill, lines = listLines(data, from)): KeptBill {
  for (const line of lines) line.billRef = to.id;
  for (const { id } of [from, to]) sumUp(data, id);
  removeWhere(data.bills, (bill) => bill === from && isEmpty(data, bill));
  return to;
}

/**
 * Nobody pays an invoice any more. What it made up for is still owed, unless that was voided, too; and what made up for
 * its lines no longer is.
 */
export function voidInvoice(data: Data, bill: Bill) {
  const lines = listLines(data, bill);
  const isOwed = ({ refundOf }: KeptBillItem) => {
    const billRef = data.billItems.find(({ id }) => id === refundOf)?.billRef;
    return refundOf && !data.bills.find(({ id }) => id === billRef)?.voidDate;
  };
  const isOfLine = ({ refundOf }: KeptBillItem) => lines.some(({ id }) => id === refundOf);
  for (const refund of data.billItems.filter(isOfLine)) refundOnInvoice(data, refund);
  for (const line of lines.filter(isOwed)) billLater(data, bill, line);
  bill.voidDate = new Date().toISOString();
}

/** Takes a line off a draft. What was bought keeps it, and it stands on no invoice. */
export function removeFromInvoice(data: Data, billItem: BillItem) {
  removeWhere(data.billItems, ({ id }) => id === billItem.id);
  sumUp(data, billItem.billRef);
  billItem.billRef = '';
}

/** The invoice on which somebody pays for a line: none once an administrator has taken it off, or voided the invoice. */
export function findCharging(data: Data, billItem: { id: string; billRef?: string }) {
  const bill = data.bills.find(({ id, voidDate }) => id === billItem.billRef && !voidDate);
  return bill && findPayer(data, bill) && listLines(data, bill).some(({ id }) => id === billItem.id) ? bill : undefined;
}

const giveBack = (data: Data, bill: Bill, line: KeptBillItem) => billLater(data, bill, makeUpFor(line));

/** The line that takes back what another one charged. Nobody did this by hand, so that it names nobody. */
export const makeUpFor = <Line extends Omit<KeptBillItem, 'billRef'>>(line: Line): Line => ({
  ...line,
  refundOf: line.id,
  userCreatedBy: undefined,
  amount: -(line.amount ?? 0),
  grossAmount: -line.grossAmount,
  ...(line.altGrossAmount && { altGrossAmount: -line.altGrossAmount }),
  ...(line.altTaxAmount && { altTaxAmount: -line.altTaxAmount }),
});

/** Puts a line that was issued before onto the payer's active invoice. */
function billLater(data: Data, bill: Bill, line: KeptBillItem) {
  const { altCurrencyCode, altGrossAmount, altTaxAmount, ...item } = line;
  return addToInvoice(data, findLocation(data, bill), bill, { ...item, id: createId() });
}

/** Whether an invoice is issued with the end of its period. While a location's invoicing is off, somebody has to do it. */
export const isIssuedByItself = (data: Data, bill: Bill) =>
  Boolean(findPayer(data, bill)?.billAutoFinalize && findLocation(data, bill).chargeCardEnabled);

export const findLocation = (data: Data, { organizationRef }: Pick<Bill, 'organizationRef'>) =>
  findOrganization({ data }, organizationRef);

export const listLines = ({ billItems }: Data, { id }: Bill) => billItems.filter(({ billRef }) => billRef === id);

export const sumGross = (items: Pick<BillItem, 'grossAmount'>[]) =>
  getSumRounded(items.reduce((sum, { grossAmount }) => sum + grossAmount, 0));

function sumUp(data: Data, billRef: string) {
  const bill = data.bills.find(({ id }) => id === billRef);
  if (!bill) return;
  const amount = sumGross(listLines(data, bill));
  Object.assign(bill, { amount, amountWithUpcomingItems: getSumRounded(amount + sumGross(bill.upcomingItems)) });
}

/** One whose payment is under way is no debt any more; if that fails, the invoice has none again. */
const isUnpaid = ({ finalizeDate, voidDate, transaction }: Bill) => Boolean(finalizeDate && !voidDate && !transaction);

/** Whether something is still to come of their invoices: to be issued, to be paid or given back, or to arrive. */
export const hasOpenInvoices = (data: Data, payer: InvoicePayer) =>
  data.bills.some((bill) => {
    if (!isOfPayer(bill, payer) || bill.voidDate) return false;
    if (!bill.finalizeDate) return !isEmpty(data, bill);
    return bill.transaction ? transactionMoneyStatusIsPending(bill.transaction) : bill.amountWithUpcomingItems !== 0;
  });

/** What a payer owes is below 0, as on any account. */
export function getInvoiceBalances(data: Data, payer: InvoicePayer) {
  const bills = data.bills.filter((bill) => isOfPayer(bill, payer));
  const { currencyCode } = findOrganization({ data }, findPayer(data, payer)?.organizationRef);
  const getBalances = (currency: string) => {
    const owe = (isOwed: (bill: Bill) => boolean) =>
      getSumRounded(
        -bills
          .filter((bill) => bill.currencyCode === currency && isOwed(bill))
          .reduce((sum, { amountWithUpcomingItems }) => sum + amountWithUpcomingItems, 0),
      );
    return {
      billBalanceToPay: owe(isUnpaid),
      billBalanceTotal: owe((bill) => isUnpaid(bill) || (!bill.finalizeDate && !bill.isActive)),
    };
  };
  const former = new Set(bills.map((bill) => bill.currencyCode).filter((currency) => currency !== currencyCode));
  return {
    ...getBalances(currencyCode),
    ...(former.size > 0 && {
      billBalancesFormer: Object.fromEntries([...former].map((currency) => [currency, getBalances(currency)])),
    }),
    billAutoChargeFailed: bills.some((bill) => isUnpaid(bill) && bill.autoChargeFailed),
  };
}
