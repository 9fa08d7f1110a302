import type { Bill } from '@/data/records/bill';
import type { BillItem, UpcomingBillItem } from '@/data/records/billItem';
import type { Subscription } from '@/data/records/subscription';
import { getQuantity } from '@/features/invoices/rules/billItemTexts';
import { isAdministrator, type RequestContext } from '../../access';
import type { Data } from '../../data/data';
import type { PayerRef, StoredBill, StoredBillItem } from '../../money/invoices';
import { findInvoice, findPayer, getPayerName, isIssuedAutomatically, listLines } from '../../money/invoices';
import { getPartialLineAmounts, getTaxAmount } from '../../money/lineAmounts';
import { findDefaultCard } from '../../money/paymentMethods';
import { type SoldItem, serializeSoldItem, serializeSoldItemOfInvoice } from '../../money/soldItems';
import { originPlaceholder } from '../../originPlaceholder';
import { serializeUser, serializeUserAtLocation } from '../../people';
import { listPayerUserRefs, listRecipients } from './recipients';

/** Whether the viewer is responsible for an invoice, as its member or as a manager of its company. */
export const isPayer = ({ data, viewer }: RequestContext, payer: PayerRef) =>
  viewer !== undefined && listPayerUserRefs(data, payer).includes(viewer.userRef);

/** Users without access can only see who the payer is. */
export function serializeBill(context: RequestContext, stored: StoredBill): Partial<Bill> {
  const bill = omitServerFields(stored);
  const { id, organizationRef, companyRef, membershipRef } = bill;
  if (!isAdministrator(context, organizationRef) && !isPayer(context, bill))
    return { id, organizationRef, companyRef, membershipRef, title: '', upcomingItems: [] };

  const payer = findPayer(context.data, bill);
  const card = payer?.billAutoPay ? findDefaultCard(context.data, bill) : undefined;
  return {
    ...bill,
    ...serializeCorrections(context, stored),
    payerName: getPayerName(stored),
    upcomingItems: serializeUpcomingItems(bill),
    isOwn: isPayer(context, bill),
    hasRecipients: listRecipients(context.data, bill).length > 0,
    pdfUrl: `${originPlaceholder}/api/bills/v1.0/${id}/pdf`,
    ...(!bill.finalizeDate && {
      endDate: getDraftEndDate(bill, payer),
      isAutoFinalizeEnabled: isIssuedAutomatically(context.data, bill),
      isAutoChargeAvailable: Boolean(card),
      paymentMethod: card && { mask: card.mask, label: card.label },
    }),
  };
}

/** A draft stops collecting charges at the end of its period, or when the subscription ends before that. */
const getDraftEndDate = ({ endDate, isActive }: Bill, payer: Subscription | undefined) =>
  isActive && endDate && payer?.planDateEnd && payer.planDateEnd < endDate ? payer.planDateEnd : endDate;

/** Removes fields that only the server uses. */
const omitServerFields = ({ corrects, wording, ...bill }: StoredBill): Bill => bill;

/** The invoice that this one corrects, and the invoices that correct this one. */
export function serializeCorrections(
  context: RequestContext,
  stored: StoredBill,
): Pick<Bill, 'corrected' | 'corrections'> {
  const { bills } = context.data;
  const corrected = bills.find(({ id }) => id === stored.corrects);
  return {
    corrected: corrected && {
      bill: omitServerFields(corrected),
      changes: serializeReducedItems(context, corrected),
    },
    corrections: bills
      .filter(({ corrects }) => corrects === stored.id)
      .map((bill) => ({ bill: omitServerFields(bill), changes: serializeReducedItems(context, stored) })),
  };
}

/** Items of a replaced invoice that are no longer charged, or the difference if they cost less. */
const serializeReducedItems = (context: RequestContext, { voidDate, wording, ...bill }: StoredBill) =>
  listLines(context.data, bill)
    .filter(({ returned }) => voidDate && returned)
    .map(({ corrects, ...line }) =>
      serializeBillItem(context, { ...line, ...getPartialLineAmounts(line, 0, line.returned) }, wording?.sold[line.id]),
    );

export const serializeUpcomingItems = ({ upcomingItems }: StoredBill): UpcomingBillItem[] =>
  upcomingItems.map(({ itemRef, share, ...item }) => ({ ...item, taxAmount: getTaxAmount(item) }));

/** An invoice with its lines. The lines are empty if the viewer has no access. */
export function serializeBillWithItems(context: RequestContext, bill: StoredBill) {
  const isOpen = isAdministrator(context, bill.organizationRef) || isPayer(context, bill);
  return { bill: serializeBill(context, bill), billItems: isOpen ? serializeBillItems(context, bill) : [] };
}

export const serializeBillItems = (context: RequestContext, bill: StoredBill) =>
  listLines(context.data, bill).map((line) => serializeBillItem(context, line, bill.wording?.sold[line.id]));

/** Adds the billed record. Issued invoices have stored its texts in `worded`. */
export function serializeBillItem(context: RequestContext, line: StoredBillItem, worded?: SoldItem): BillItem {
  const { itemRef, goods, corrects, returned, share, ...billItem } = line;
  const creatorRef = billItem.userCreatedBy?.id;
  const item = {
    ...billItem,
    ...(worded ? serializeSoldItemOfInvoice(context, line, worded) : serializeSoldItem(context, line)),
  };
  return {
    ...item,
    unitAmount: item.custom?.unitAmount ?? (item.amount ?? 0) / getQuantity(item),
    ...serializeLineCorrection(context.data, line),
    userCreatedBy: serializeUser(context, creatorRef),
    membershipRefCreatedBy: serializeUserAtLocation(context, billItem.organizationRef ?? '', creatorRef)?.membershipRef,
  };
}

/**
 * Names the invoice that a line corrects or, if the whole invoice replaced another one, returns the line's former
 * amount.
 */
function serializeLineCorrection(
  data: Data,
  { billRef, corrects, grossAmount }: StoredBillItem,
): Pick<BillItem, 'correctedBillTitle' | 'formerAmount'> {
  const corrected = corrects ? data.billItems.find(({ id }) => id === corrects) : undefined;
  const bill = corrected && findInvoice(data, corrected);
  if (!bill) return {};
  if (findInvoice(data, { billRef })?.corrects !== bill.id) return { correctedBillTitle: bill.title };
  // The invoice already names the one that it corrects, so its lines don't repeat it.
  const isChanged = bill.voidDate && corrected.grossAmount !== grossAmount;
  const { correctedBillTitle } = serializeLineCorrection(data, corrected);
  return { correctedBillTitle, formerAmount: isChanged ? corrected.grossAmount : undefined };
}
