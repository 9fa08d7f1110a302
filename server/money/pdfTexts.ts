/*
 * Builds the pieces of text that invoices and receipts share: address blocks, the payer section,
 * and formatted dates and amounts. Callers load an intl object first and pass it to the
 * formatters. The lines from `getPayerLines` are what `createPayerSection` joins under its
 * heading.
 */
import type { IntlShape } from 'react-intl';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { formatUserName } from '@/data/texts/names';
import type { Data } from '../data/data';
import { loadIntl } from '../intl';
import { isMembership } from './payers';

/* Texts that invoices and receipts have in common. */

/** Formats amounts with currency codes, because symbols such as "$" are ambiguous. */
export async function loadPdfIntl(locale: string | undefined): Promise<IntlShape> {
  const intl = await loadIntl(locale);
  // `currencyDisplay` comes after the spread, so it wins over a value that a caller passes in
  // `style`.
  return { ...intl, formatNumber: (amount, style) => intl.formatNumber(amount, { ...style, currencyDisplay: 'code' }) };
}

export type Seller = Pick<Organization, 'billingAddress' | 'timezoneId' | 'title'>;

/** The seller's name and billing address. */
export const getSellerLines = ({ billingAddress, title }: Seller) => [
  ...new Set([title, ...splitLines(billingAddress)]),
];

/** The payer's name and billing address. */
export function getPayerLines({ accounts }: Data, payer: Company | Membership | undefined): string[] {
  const account = payer && isMembership(payer) && accounts.find(({ userRef }) => userRef === payer.userRef);
  const name = account ? (formatUserName(account.user) ?? account.email) : payer && !isMembership(payer) && payer.title;
  // The name stays first even if it is empty. The set drops address lines that repeat it: "Pier",
  // "Pier\nQuay 1" gives "Pier", "Quay 1".
  return [...new Set([name || '', ...splitLines(payer?.billingAddress)])];
}

export const createPayerSection = (intl: IntlShape, payerLines: string[]) =>
  [`${intl.formatMessage({ id: 'report-payer', defaultMessage: 'Billed To' })}:`, ...payerLines].join('\n');

export const formatDay = (intl: IntlShape, date: number | string, timeZone: string | undefined) =>
  intl.formatDate(date, { dateStyle: 'medium', timeZone });

export const splitLines = (text = '') => text.split('\n').filter((line) => line.trim());
