import type { Bill } from '@/data/records/bill';
import type { BillItem, BillItemUpcoming } from '@/data/records/billItem';
import type { Subscription } from '@/data/records/subscription';
import { getQuantity } from '@/features/invoices/rules/billItemTexts';
import { isAdministrator, type RequestContext } from '../../access';
import type { Data } from '../../data/data';
import type { InvoicePayer, StoredBill, StoredBillItem } from '../../money/invoices';
import { findInvoice, findPayer, getPayerName, isIssuedAutomatically, listLines } from '../../money/invoices';
import { getTaxAmount, splitLineAmounts } from '../../money/lineAmounts';
import { findDefaultCard } from '../../money/paymentMethods';
import { presentSoldItem, presentSoldItemOfInvoice, type SoldItem } from '../../money/soldItems';
import { ownOrigin } from '../../ownOrigin';
import { presentParticipant, presentUser } from '../../people';
import { listBillPayers, listRecipients } from './recipients';

/** Whether it is the viewer who has to see to an invoice: as the member whom it names, or for their company. */
export const isPayer = ({ data, viewer }: RequestContext, payer: InvoicePayer) =>
  viewer !== undefined && listBillPayers(data, payer).includes(viewer.userRef);

/** Who may not read an invoice learns only whose it is. */
export function presentBill(asking: RequestContext, kept: StoredBill): Partial<Bill> {
  const bill = omitServerFields(kept);
  const { id, organizationRef, companyRef, membershipRef } = bill;
  if (!isAdministrator(asking, organizationRef) && !isPayer(asking, bill))
    return { id, organizationRef, companyRef, membershipRef, title: '', upcomingItems: [] };

  const payer = findPayer(asking.data, bill);
  const card = payer?.billAutoPay ? findDefaultCard(asking.data, bill) : undefined;
  return {
    ...bill,
    ...presentCorrections(asking, kept),
    payerName: getPayerName(kept),
    upcomingItems: presentUpcomingItems(bill),
    isOwn: isPayer(asking, bill),
    hasRecipients: listRecipients(asking.data, bill).length > 0,
    pdfUrl: `${ownOrigin}/api/bills/v1.0/${id}/pdf`,
    ...(!bill.finalizeDate && {
      endDate: getCollectionEnd(bill, payer),
      isAutoFinalizeEnabled: isIssuedAutomatically(asking.data, bill),
      isAutoChargeAvailable: Boolean(card),
      paymentMethod: card && { mask: card.mask, label: card.label },
    }),
  };
}

/** When a draft stops collecting: with its period, or with a subscription that ends within it. */
const getCollectionEnd = ({ endDate, isActive }: Bill, payer: Subscription | undefined) =>
  isActive && endDate && payer?.planDateEnd && payer.planDateEnd < endDate ? payer.planDateEnd : endDate;

/** The record alone, without what the server keeps beside it. */
const omitServerFields = ({ corrects, wording, ...bill }: StoredBill): Bill => bill;

/** The invoice that one corrects, and those that correct it. */
export function presentCorrections(asking: RequestContext, kept: StoredBill): Pick<Bill, 'corrected' | 'corrections'> {
  const { bills } = asking.data;
  const corrected = bills.find(({ id }) => id === kept.corrects);
  return {
    corrected: corrected && { bill: omitServerFields(corrected), changes: presentReducedAmounts(asking, corrected) },
    corrections: bills
      .filter(({ corrects }) => corrects === kept.id)
      .map((bill) => ({ bill: omitServerFields(bill), changes: presentReducedAmounts(asking, kept) })),
  };
}

/** What is no longer charged of an invoice since another one took its place. */
const presentReducedAmounts = (asking: RequestContext, { voidDate, wording, ...bill }: StoredBill) =>
  listLines(asking.data, bill)
    .filter(({ returned }) => voidDate && returned)
    .map(({ corrects, ...line }) =>
      presentBillItem(asking, { ...line, ...splitLineAmounts(line, 0, line.returned) }, wording?.sold[line.id]),
    );

export const presentUpcomingItems = ({ upcomingItems }: StoredBill): BillItemUpcoming[] =>
  upcomingItems.map(({ itemRef, share, ...item }) => ({ ...item, taxAmount: getTaxAmount(item) }));

/** An invoice with its lines, where the viewer may read them. */
export function presentBillWithItems(asking: RequestContext, bill: StoredBill) {
  const isOpen = isAdministrator(asking, bill.organizationRef) || isPayer(asking, bill);
  return { bill: presentBill(asking, bill), billItems: isOpen ? presentBillItems(asking, bill) : [] };
}

export const presentBillItems = (asking: RequestContext, bill: StoredBill) =>
  listLines(asking.data, bill).map((line) => presentBillItem(asking, line, bill.wording?.sold[line.id]));

/** A line with the record that it bills, as far as an issued invoice hasn't kept that. */
export function presentBillItem(asking: RequestContext, line: StoredBillItem, worded?: SoldItem): BillItem {
  const { itemRef, goods, corrects, returned, share, ...billItem } = line;
  const creatorRef = billItem.userCreatedBy?.id;
  const item = {
    ...billItem,
    ...(worded ? presentSoldItemOfInvoice(asking, line, worded) : presentSoldItem(asking, line)),
  };
  return {
    ...item,
    unitAmount: item.custom?.unitAmount ?? (item.amount ?? 0) / getQuantity(item),
    ...presentCorrectedAmount(asking.data, line),
    userCreatedBy: presentUser(asking, creatorRef),
    membershipRefCreatedBy: presentParticipant(asking, billItem.organizationRef ?? '', creatorRef)?.membershipRef,
  };
}

/** What a line makes up for, or what it came to before its invoice took the place of another. */
function presentCorrectedAmount(
  data: Data,
  { billRef, corrects, grossAmount }: StoredBillItem,
): Pick<BillItem, 'correctedBillTitle' | 'formerAmount'> {
  const corrected = corrects ? data.billItems.find(({ id }) => id === corrects) : undefined;
  const bill = corrected && findInvoice(data, corrected);
  if (!bill) return {};
  if (findInvoice(data, { billRef })?.corrects !== bill.id) return { correctedBillTitle: bill.title };
  // The invoice says for all of its lines which one it corrects.
  const isChanged = bill.voidDate && corrected.grossAmount !== grossAmount;
  const { correctedBillTitle } = presentCorrectedAmount(data, corrected);
  return { correctedBillTitle, formerAmount: isChanged ? corrected.grossAmount : undefined };
}
