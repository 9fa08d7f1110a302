import type { IntlShape } from 'react-intl';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { formatUserName } from '@/data/texts/names';
import type { Data } from '../data/data';
import { loadIntl } from '../intl';
import { isMember } from './payers';

/*
 * What invoices and receipts have in common.
 */

/** On paper, currencies have their codes: nobody takes one dollar for another. */
export async function loadPdfIntl(locale: string | undefined): Promise<IntlShape> {
  const intl = await loadIntl(locale);
  return { ...intl, formatNumber: (amount, style) => intl.formatNumber(amount, { ...style, currencyDisplay: 'code' }) };
}

export type Seller = Pick<Organization, 'billingAddress' | 'timezoneId' | 'title'>;

/** Who sells, with the billing details that they wrote themselves. */
export const describeSeller = ({ billingAddress, title }: Seller) => [
  ...new Set([title, ...splitLines(billingAddress)]),
];

/** Who pays, with theirs. */
export function describePayer({ accounts }: Data, payer: Company | Membership | undefined): string[] {
  const account = payer && isMember(payer) && accounts.find(({ userRef }) => userRef === payer.userRef);
  const name = account ? (formatUserName(account.user) ?? account.email) : payer && !isMember(payer) && payer.title;
  return [...new Set([name || '', ...splitLines(payer?.billingAddress)])];
}

export const createPayerSection = (intl: IntlShape, payerLines: string[]) =>
  [`${intl.formatMessage({ id: 'report-payer', defaultMessage: 'Billed To' })}:`, ...payerLines].join('\n');

export const formatDay = (intl: IntlShape, date: number | string, timeZone: string | undefined) =>
  intl.formatDate(date, { dateStyle: 'medium', timeZone });

export const splitLines = (text = '') => text.split('\n').filter((line) => line.trim());
