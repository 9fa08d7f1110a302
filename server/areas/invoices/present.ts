import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { type Asking, isAdministrator, isCompanyManager } from '../../access';
import type { KeptBill, KeptBillItem } from '../../money/invoices';
import { findPayer, listLines } from '../../money/invoices';
import { findDefaultCard } from '../../money/paymentMethods';
import { presentSold } from '../../money/sold';
import { ownOrigin } from '../../ownOrigin';
import { presentPerson, presentUser } from '../../people';
import { findRecipients } from './news';

/** Whether it is the viewer who has to see to an invoice: as the member whom it names, or for their company. */
export function isPayer(asking: Asking, { companyRef, membershipRef }: Pick<Bill, 'companyRef' | 'membershipRef'>) {
  if (companyRef) return isCompanyManager(asking, companyRef);
  const member = asking.data.memberships.find(({ id }) => String(id) === String(membershipRef));
  return member !== undefined && member.userRef === asking.viewer?.userRef;
}

/** Who may not read an invoice learns only whose it is. */
export function presentBill(asking: Asking, { payerLines, ...bill }: KeptBill): Partial<Bill> {
  const { id, organizationRef, companyRef, membershipRef } = bill;
  if (!isAdministrator(asking, organizationRef) && !isPayer(asking, bill))
    return { id, organizationRef, companyRef, membershipRef, title: '', upcomingItems: [] };

  const payer = findPayer(asking.data, bill);
  const card = payer?.billAutoPay ? findDefaultCard(asking.data, bill) : undefined;
  return {
    ...bill,
    upcomingItems: bill.upcomingItems.map(({ refundOf, ...item }) => item),
    hasRecipients: findRecipients(asking.data, bill).emails.size > 0,
    pdfUrl: `${ownOrigin}/api/bills/v1.0/${id}/pdf`,
    ...(!bill.finalizeDate && {
      isAutoFinalizeEnabled: Boolean(payer?.billAutoFinalize),
      isAutoChargeAvailable: Boolean(card),
      paymentMethod: card && { mask: card.mask, label: card.label },
    }),
  };
}

/** An invoice with its lines, where the viewer may read them. */
export function presentBillWithItems(asking: Asking, bill: Bill) {
  const isOpen = isAdministrator(asking, bill.organizationRef) || isPayer(asking, bill);
  const billItems = isOpen ? listLines(asking.data, bill).map((item) => presentBillItem(asking, item)) : [];
  return { bill: presentBill(asking, bill), billItems };
}

/** A line with the record that it bills. */
export function presentBillItem(asking: Asking, line: KeptBillItem): BillItem {
  const { itemRef, goods, refundOf, ...billItem } = line;
  const creatorRef = billItem.userCreatedBy?.id;
  return {
    ...billItem,
    userCreatedBy: presentUser(asking, creatorRef),
    membershipRefCreatedBy: presentPerson(asking, billItem.organizationRef ?? '', creatorRef)?.membershipRef,
    ...presentSold(asking, line),
  };
}
