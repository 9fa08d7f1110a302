import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import { formatRefund, formatTotal } from '@/features/invoices/rules/billAmounts';
import { isBillPayable } from '@/features/invoices/rules/billStates';
import { listAdministrators } from '../../access';
import type { Data, EmailAttachment } from '../../data/data';
import { sendMail } from '../../mails';
import { getPayerName, type StoredBill } from '../../money/invoices';
import { originPlaceholder } from '../../originPlaceholder';
import { createPdf, type PdfContent } from '../../pdf';
import { sendPush } from '../../pushes';
import { createId } from '../../secrets';
import { notifyUser } from '../../userNotifications';
import { createReceiptPdfContent } from '../transactions/receipt';
import { createInvoicePdfContent } from './invoicePdf';
import { listRecipients } from './recipients';

/** Texts for the payer, by type of the push notification. */
const notificationTexts = {
  INVOICE_FINALIZE_PUSH: 'Your invoice is ready to pay.',
  INVOICE_PAYMENT_REMINDER_PUSH: 'Reminder: your invoice is still unpaid.',
  INVOICE_VOIDED_PUSH: 'This invoice was voided. You no longer need to pay it.',
  BILL_AUTO_CHARGE_SUCCEEDED_PUSH: 'Your invoice was paid with your default payment method.',
  BILL_AUTO_CHARGE_FAILED_PUSH: 'Your default payment method was declined. Choose another one to pay your invoice.',
};

const createPdfAttachment = (name: string, describe: () => Promise<PdfContent>): EmailAttachment => ({
  id: createId(),
  name: `${name}.pdf`,
  write: () => describe().then(createPdf),
});

const intl = { formatNumber: (value: number, style: object) => value.toLocaleString('en', style) };

/** Emails the invoice in its current state, with the receipt if it was paid. */
function emailPayer(data: Data, bill: StoredBill, text: string) {
  const { id, organizationRef, title } = bill;
  const total = formatTotal(intl, bill);
  const payment = data.transactionsMoney.find(
    ({ goods, itemRef, money }) => goods === 'Invoice' && itemRef === id && money.status === 'APPROVED',
  );
  const sent = { ...bill };
  for (const { email, locale, userRef } of listRecipients(data, bill))
    sendMail(data, {
      to: email,
      subject: title,
      text: `${text} Total: ${total}.`,
      link: userRef && `${originPlaceholder}/suite/organizations/${organizationRef}/membership/bills/${id}`,
      files: [
        createPdfAttachment(title, () => createInvoicePdfContent({ data }, sent, locale)),
        ...(payment
          ? [createPdfAttachment(`${title} Receipt`, () => createReceiptPdfContent({ data }, payment, locale))]
          : []),
      ],
    });
}

/** Describes the state of an issued invoice that doesn't need to be paid, or not any more. */
function describeOutcome({ amount, transaction }: StoredBill) {
  if (amount < 0) return transaction ? 'Your refund has been issued.' : 'This amount will be refunded to you.';
  if (amount === 0) return 'There is nothing to pay.';
  return transactionMoneyStatusIsPending(transaction)
    ? 'Your payment is being processed.'
    : 'Thank you. This invoice has been paid.';
}

export const sendReceipt = (data: Data, bill: StoredBill) => emailPayer(data, bill, describeOutcome(bill));

const getNotificationText = (bill: StoredBill, type: keyof typeof notificationTexts) =>
  type === 'INVOICE_FINALIZE_PUSH' && !isBillPayable(bill) ? describeOutcome(bill) : notificationTexts[type];

/** Notifies the payer by push notification and email. */
export function notifyPayer(
  data: Data,
  bill: StoredBill,
  type: keyof typeof notificationTexts,
  text = getNotificationText(bill, type),
) {
  const { id: billId, organizationRef: organizationId, title } = bill;
  for (const { userRef } of listRecipients(data, bill))
    if (userRef) sendPush(data, userRef, { title, body: text, payload: { type, organizationId, billId } });
  // After a successful payment, the payer gets a receipt by email instead.
  if (type !== 'BILL_AUTO_CHARGE_SUCCEEDED_PUSH') emailPayer(data, bill, text);
}

/** Asks the administrators to pay out a refund that isn't automatic. */
export function notifyOfRefundDue(data: Data, bill: StoredBill) {
  const { id, organizationRef, title } = bill;
  const refund = `${getPayerName(bill)} is owed a refund of ${formatRefund(intl, bill)}.`;
  for (const { userRef } of listAdministrators(data, organizationRef))
    notifyUser({ data }, userRef, {
      title,
      text: `${refund} Once you have paid it out, mark the invoice as paid externally.`,
      page: `${organizationRef}/community/bills/${id}`,
    });
}
