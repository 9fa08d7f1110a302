import type { IntlShape } from 'react-intl';
import { formatUserName } from '@/data/helpers/names';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Data } from './data/data';
import { loadFormatter } from './formatter';

/*
 * What invoices and receipts have in common.
 */

/** The page has the letters of western Europe, and no signs for currencies. */
export async function loadPaperFormatter(locale = ''): Promise<IntlShape> {
  const intl = await loadFormatter(/^(de|es|fr|pt)/.test(locale) ? locale : 'en');
  return { ...intl, formatNumber: (amount, style) => intl.formatNumber(amount, { ...style, currencyDisplay: 'code' }) };
}

/** Who sells and who pays, each with the billing details that they wrote themselves. */
export function describeParties(
  { accounts }: Data,
  intl: IntlShape,
  { billingAddress, title }: Organization,
  payer: Company | Membership | undefined,
): string[] {
  const isMember = payer && 'userRef' in payer;
  const name = isMember
    ? formatUserName(accounts.find(({ userRef }) => userRef === payer.userRef)?.user)
    : payer?.title;
  const payerLabel = intl.formatMessage({ id: 'report-payer', defaultMessage: 'Payer' });
  return [
    ...new Set([title, ...splitLines(billingAddress)]),
    '',
    `${payerLabel}:`,
    ...new Set([name ?? '', ...splitLines(payer?.billingAddress)]),
    '',
  ];
}

/** The tax that is in a sum; nothing where none was charged. */
export const describeTax = (intl: IntlShape, taxAmount: number | undefined, write: (amount: number) => string) =>
  taxAmount ? [`${intl.formatMessage({ defaultMessage: 'Tax (incl.)' })}: ${write(taxAmount)}`] : [];

export const formatDay = (intl: IntlShape, date: number | string, timeZone: string) =>
  intl.formatDate(date, { dateStyle: 'medium', timeZone });

export const splitLines = (text = '') => text.split('\n').filter((line) => line.trim());
