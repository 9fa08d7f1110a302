import { transactionMoneyStatusIsPending } from '@/data/helpers/moneyTransactions';
import { formatRefund, formatTotal } from '@/features/invoices/rules/billAmounts';
import { isBillPayable } from '@/features/invoices/rules/billStates';
import { listAdministrators } from '../../access';
import type { Data, MailedFile } from '../../data/data';
import { sendMail } from '../../mails';
import { getPayerName, type KeptBill } from '../../money/invoices';
import { ownOrigin } from '../../ownOrigin';
import { type Paper, writePdf } from '../../pdf';
import { sendPush } from '../../pushes';
import { createId } from '../../secrets';
import { tell } from '../../telling';
import { describeReceipt } from '../transactions/receipt';
import { describeInvoice } from './paper';
import { listRecipients } from './recipients';

/** What payers hear of their invoices, by the type of the push. */
const news = {
  INVOICE_FINALIZE_PUSH: 'Your invoice is ready to pay.',
  INVOICE_PAYMENT_REMINDER_PUSH: 'Reminder: your invoice is still unpaid.',
  INVOICE_VOIDED_PUSH: 'This invoice was voided. You no longer need to pay it.',
  BILL_AUTO_CHARGE_SUCCEEDED_PUSH: 'Your invoice was paid with your default payment method.',
  BILL_AUTO_CHARGE_FAILED_PUSH: 'Your default payment method was declined. Choose another one to pay your invoice.',
};

const attach = (name: string, describe: () => Promise<Paper>): MailedFile => ({
  id: createId(),
  name: `${name}.pdf`,
  write: () => describe().then(writePdf),
});

const intl = { formatNumber: (value: number, style: object) => value.toLocaleString('en', style) };

/** Sends the invoice as it is now, with the receipt once it is paid. */
function mailPayer(data: Data, bill: KeptBill, text: string) {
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
      link: userRef && `${ownOrigin}/suite/organizations/${organizationRef}/membership/bills/${id}`,
      files: [
        attach(title, () => describeInvoice({ data }, sent, locale)),
        ...(payment ? [attach(`${title} Receipt`, () => describeReceipt({ data }, payment, locale))] : []),
      ],
    });
}

/** How an issued invoice stands that asks for nothing, or not any more. */
function describeOutcome({ amount, transaction }: KeptBill) {
  if (amount < 0) return transaction ? 'Your refund has been issued.' : 'This amount will be refunded to you.';
  if (amount === 0) return 'There is nothing to pay.';
  return transactionMoneyStatusIsPending(transaction)
    ? 'Your payment is being processed.'
    : 'Thank you. This invoice has been paid.';
}

export const sendReceipt = (data: Data, bill: KeptBill) => mailPayer(data, bill, describeOutcome(bill));

const describeNews = (bill: KeptBill, type: keyof typeof news) =>
  type === 'INVOICE_FINALIZE_PUSH' && !isBillPayable(bill) ? describeOutcome(bill) : news[type];

/** Tells them on the phone and by mail. */
export function tellPayer(data: Data, bill: KeptBill, type: keyof typeof news, text = describeNews(bill, type)) {
  const { id: billId, organizationRef: organizationId, title } = bill;
  for (const { userRef } of listRecipients(data, bill))
    if (userRef) sendPush(data, userRef, { title, body: text, payload: { type, organizationId, billId } });
  // For a payment there is a receipt.
  if (type !== 'BILL_AUTO_CHARGE_SUCCEEDED_PUSH') mailPayer(data, bill, text);
}

/** What the payer is promised comes only if somebody pays it out. */
export function tellOfRefundDue(data: Data, bill: KeptBill) {
  const { id, organizationRef, title } = bill;
  const refund = `${getPayerName(bill)} is owed a refund of ${formatRefund(intl, bill)}.`;
  for (const { userRef } of listAdministrators(data, organizationRef))
    tell({ data }, userRef, {
      title,
      text: `${refund} Once you have paid it out, mark the invoice as paid externally.`,
      page: `${organizationRef}/community/bills/${id}`,
    });
}
