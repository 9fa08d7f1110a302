import { defineMessages } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import { isPaymentMethodsAvailable } from '@/features/payments/rules/isPaymentMethodsAvailable';

/** The columns of a location's table of companies or members, with their shares of the width. */
const weights = {
  title: 22,
  planTitle: 22,
  planNextIntervalDateStart: 14,
  planDateEnd: 14,
  paymentMethod: 14,
  billBalanceTotal: 14,
};

export type Column = keyof typeof weights;

export const columnTitles = defineMessages<Column>({
  title: { id: 'name-title', defaultMessage: 'Name' },
  planTitle: { defaultMessage: 'Subscription' },
  planNextIntervalDateStart: { id: 'suite-page-organization-community-main-renews', defaultMessage: 'Renews' },
  planDateEnd: { id: 'suite-page-organization-community-main-end', defaultMessage: 'Ends' },
  paymentMethod: { defaultMessage: 'Payment Method' },
  billBalanceTotal: { defaultMessage: 'Invoices' },
});

/** Without a subscription they have one thing to say together. */
export const planColumns: readonly Column[] = ['planTitle', 'planNextIntervalDateStart', 'planDateEnd'];

/** Those that the location has a use for, with their widths in percent. Former members have no plans: the others stay as wide. */
export function getColumns(organization: Organization, isNonmembers = false): { column: Column; width: number }[] {
  const hidden: Column[] = [];
  if (!isPaymentMethodsAvailable({ organization })) hidden.push('paymentMethod');
  if (!organization.chargeCardEnabled) hidden.push('billBalanceTotal');
  const columns = (Object.keys(weights) as Column[]).filter((column) => !hidden.includes(column));
  const sum = columns.reduce((total, column) => total + weights[column], 0);
  return columns
    .filter((column) => !isNonmembers || !planColumns.includes(column))
    .map((column) => ({ column, width: (100 * weights[column]) / sum }));
}
