import type { IntlShape } from 'react-intl';
import { formatUserName } from '@/data/helpers/names';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Data } from '../data/data';
import { loadFormatter } from '../formatter';
import { isOfPayer } from './invoices';
import { isMember } from './payers';

/*
 * What invoices and receipts have in common.
 */

/** The page has the letters of western Europe, and no signs for currencies. */
export async function loadPaperFormatter(locale = ''): Promise<IntlShape> {
  const intl = await loadFormatter(/^(de|es|fr|pt)/.test(locale) ? locale : 'en');
  return { ...intl, formatNumber: (amount, style) => intl.formatNumber(amount, { ...style, currencyDisplay: 'code' }) };
}

/** Who sells and who pays, each with the billing details that they wrote themselves. */
export const describeParties = (
  intl: IntlShape,
  { billingAddress, title }: Organization,
  payerLines: string[],
): string[] => [
  ...new Set([title, ...splitLines(billingAddress)]),
  '',
  `${intl.formatMessage({ id: 'report-payer', defaultMessage: 'Payer' })}:`,
  ...payerLines,
  '',
];

export function describePayer({ accounts }: Data, payer: Company | Membership | undefined): string[] {
  const name =
    payer && isMember(payer)
      ? formatUserName(accounts.find(({ userRef }) => userRef === payer.userRef)?.user)
      : payer?.title;
  return [...new Set([name ?? '', ...splitLines(payer?.billingAddress)])];
}

/** Issued invoices go on naming a member who is about to be forgotten. */
export function keepOnInvoices(data: Data, member: Membership) {
  for (const bill of data.bills)
    if (bill.finalizeDate && isOfPayer(bill, { membershipRef: String(member.id) }))
      bill.payerLines ??= describePayer(data, member);
}

/** The tax that is in a sum; nothing where none was charged. */
export const describeTax = (intl: IntlShape, taxAmount: number | undefined, write: (amount: number) => string) =>
  taxAmount ? [`${intl.formatMessage({ defaultMessage: 'Tax (incl.)' })}: ${write(taxAmount)}`] : [];

export const formatDay = (intl: IntlShape, date: number | string, timeZone: string) =>
  intl.formatDate(date, { dateStyle: 'medium', timeZone });

export const splitLines = (text = '') => text.split('\n').filter((line) => line.trim());
