import { getTaxTable } from '@/features/invoices/rules/billTaxes';
import { describeTransaction } from '@/features/payments/rules/describeTransaction';
import { findMembershipOfUser, findOrganization, type RequestContext } from '../../access';
import { listLines } from '../../money/invoices';
import { getTaxAmount } from '../../money/lineAmounts';
import { createPayerSection, formatDay, getPayerLines, getSellerLines, loadPdfIntl } from '../../money/pdfTexts';
import type { PdfContent } from '../../pdf';
import { getLineTitle } from '../invoices/lines';
import type { StoredMoneyTransaction } from './data';
import { serializeMoneyTransaction } from './serialize';

/** Content of a receipt as PDF, for a payment or refund: seller, payer, purchased item, payment method and taxes. */
export async function createReceiptPdfContent(
  context: RequestContext,
  payment: StoredMoneyTransaction,
  locale: string | undefined,
): Promise<PdfContent> {
  const { data } = context;
  const { companyRef, date, goods, id, itemRef, money, organizationRef, userRef } = payment;
  const intl = await loadPdfIntl(locale);
  const seller = payment.seller ?? findOrganization(context, organizationRef);
  const bill = goods === 'Invoice' ? data.bills.find((each) => each.id === itemRef) : undefined;
  const payer = companyRef
    ? data.companies.find((each) => each.id === companyRef)
    : findMembershipOfUser(data, organizationRef, userRef);
  const payerLines = bill?.wording?.payerLines ?? getPayerLines(data, payer);
  const presented = serializeMoneyTransaction(context, payment);
  const { label, means, value } = describeTransaction(intl, presented);
  const refunded = money.amount < 0 && (presented.invoice?.title ?? getLineTitle(presented));
  const { amount: grossAmount, currencyCode, item } = money;
  const taxRate = item?.taxRate;
  const taxed = bill
    ? listLines(data, bill)
    : [{ currencyCode, grossAmount, taxAmount: getTaxAmount({ currencyCode, grossAmount, taxRate }), taxRate }];
  const title = intl.formatMessage({ defaultMessage: 'Receipt' });

  return {
    title,
    locale: intl.locale,
    parts: [
      { rows: [[getSellerLines(seller).join('\n')]] },
      { rows: [[title, value]], size: 16 },
      { rows: [[createPayerSection(intl, payerLines), `${formatDay(intl, date, seller.timezoneId)}\n${id}`]] },
      { rows: [[[label, refunded].filter(Boolean).join(': '), means]] },
      getTaxTable(intl, taxed),
    ],
  };
}
