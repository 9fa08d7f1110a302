import type { Bill } from '@/data/records/bill';
import { USER_COMPANY_MANAGER } from '@/data/records/membership';
import { isBillPayable } from '@/features/invoices/rules/billStates';
import type { Data } from '../../data/data';
import { sendMail } from '../../mails';
import { ownOrigin } from '../../ownOrigin';
import { sendPush } from '../../pushes';

/** What payers hear of their invoices, by the type of the push. */
const news = {
  INVOICE_FINALIZE_PUSH: 'It is time to pay your invoice.',
  INVOICE_PAYMENT_REMINDER_PUSH: 'Your invoice is still to be paid.',
  INVOICE_VOIDED_PUSH: 'You need not pay this invoice any more.',
  BILL_AUTO_CHARGE_SUCCEEDED_PUSH: 'Your invoice was paid with your default payment method.',
  BILL_AUTO_CHARGE_FAILED_PUSH: 'Your default payment method was declined. Choose another one to pay your invoice.',
};

/** Who hears of an invoice: the member whom it names, or the managers of the company and its own address. */
export function findRecipients(data: Data, { companyRef, membershipRef }: Bill) {
  const payers = data.memberships.filter((membership) =>
    companyRef
      ? membership.companyRef === companyRef && membership.companyPermission === USER_COMPANY_MANAGER
      : String(membership.id) === String(membershipRef),
  );
  const accounts = data.accounts.filter(({ userRef }) => payers.some((payer) => payer.userRef === userRef));
  const companyEmail = data.companies.find(({ id }) => id === companyRef)?.email;
  const emails = new Set([...accounts.map(({ email }) => email), companyEmail].flatMap((email) => email || []));
  return { accounts, emails };
}

function mailPayer(data: Data, bill: Bill, text: string) {
  const { id, organizationRef, title } = bill;
  const link = `${ownOrigin}/suite/organizations/${organizationRef}/membership/bills/${id}`;
  for (const to of findRecipients(data, bill).emails) sendMail(data, { to, subject: title, text, link });
}

export const sendReceipt = (data: Data, bill: Bill) => mailPayer(data, bill, 'Thank you. This invoice has been paid.');

/** Tells them on the phone and by mail. */
export function tellPayer(data: Data, bill: Bill, type: keyof typeof news) {
  const { id: billId, organizationRef: organizationId, title } = bill;
  const text =
    type === 'INVOICE_FINALIZE_PUSH' && !isBillPayable(bill) ? 'There is nothing to pay for it.' : news[type];
  for (const { userRef } of findRecipients(data, bill).accounts)
    sendPush(data, userRef, { title, body: text, payload: { type, organizationId, billId } });
  // For a payment there is a receipt.
  if (type !== 'BILL_AUTO_CHARGE_SUCCEEDED_PUSH') mailPayer(data, bill, text);
}
