import { defineMessage, defineMessages } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';
import { areInvoicesShown } from '@/features/membership/rules/areInvoicesShown';
import { isPaymentMethodsAvailable } from '@/features/payments/rules/isPaymentMethodsAvailable';

/** The columns of the tables of companies and members, with their relative widths. */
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

/** Some languages use another word for the name of a company than for that of a person. */
export const companyNameTitle = defineMessage({ id: 'name-title', defaultMessage: 'Name' });

export type ColumnWidths = Record<Column, number>;

/** Returns the width of each column in percent, and 0 for columns that the location doesn't need. */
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

/** Returns the visible columns. Lists of nonmembers have no plan columns, but the others keep their widths. */
export const getColumns = (widths: ColumnWidths, areNonmembers = false): { column: Column; width: number }[] =>
  (Object.entries(widths) as [Column, number][])
    .map(([column, width]) => ({ column, width }))
    .filter(({ column, width }) => width > 0 && !(areNonmembers && planColumns.includes(column)));
