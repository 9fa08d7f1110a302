import { defineMessage, defineMessages } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';
import { areInvoicesShown } from '@/features/membership/rules/areInvoicesShown';
import { isPaymentMethodsAvailable } from '@/features/payments/rules/isPaymentMethodsAvailable';

/** The columns of a location's table of companies or members, with their shares of the width. */
const columnWeights = {
  title: 22,
  planTitle: 22,
  planNextIntervalDateStart: 14,
  planDateEnd: 14,
  paymentMethod: 14,
  billBalanceTotal: 14,
};

export type Column = keyof typeof columnWeights;

export const columnTitles = defineMessages<Column>({
  title: { id: 'user-name', defaultMessage: 'Name' },
  planTitle: { defaultMessage: 'Subscription' },
  planNextIntervalDateStart: { id: 'suite-page-organization-community-main-renews', defaultMessage: 'Renews' },
  planDateEnd: { id: 'suite-page-organization-community-main-end', defaultMessage: 'Ends' },
  paymentMethod: { defaultMessage: 'Payment Method' },
  billBalanceTotal: { defaultMessage: 'Invoices' },
});

const planColumns: readonly Column[] = ['planTitle', 'planNextIntervalDateStart', 'planDateEnd'];

/** Companies don't have the same word for their names in every language. */
export const companyNameTitle = defineMessage({ id: 'name-title', defaultMessage: 'Name' });

export type ColumnWidths = Record<Column, number>;

/** How wide each column is, in percent: 0 for those that the location has no use for. */
export function getColumnWidths(organization: Organization, payers: Payer[]): ColumnWidths {
  const shown = {
    ...columnWeights,
    ...(!isPaymentMethodsAvailable({ organization }) && { paymentMethod: 0 }),
    ...(![{}, ...payers].some((payer) => areInvoicesShown(organization, payer)) && { billBalanceTotal: 0 }),
  };
  const sum = Object.values(shown).reduce((total, weight) => total + weight);
  return Object.fromEntries(
    Object.entries(shown).map(([column, weight]) => [column, (100 * weight) / sum]),
  ) as ColumnWidths;
}

/** Those with a title. Former members have no plans; the other columns stay as wide. */
export const getColumns = (widths: ColumnWidths, isNonmembers = false): { column: Column; width: number }[] =>
  (Object.entries(widths) as [Column, number][])
    .map(([column, width]) => ({ column, width }))
    .filter(({ column, width }) => width > 0 && !(isNonmembers && planColumns.includes(column)));
