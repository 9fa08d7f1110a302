import type { IntlShape } from 'react-intl';
import { isSubscriptionUpcoming } from '@/data/money/subscriptionDates';
import type { Company } from '@/data/records/company';
import type { PlanGoods } from '@/data/records/goods';

/** Whether the company's subscription allows paying for these goods by company invoice. */
export const isInvoicingEnabledFor = (company: Company, goods: PlanGoods) => Boolean(company[`bill${goods}Enabled`]);

/** Returns a note for company managers: who can pay by company invoice, now or once the subscription has started. */
export function getCompanyInvoiceNote({
  intl,
  company,
  goods,
  now,
}: {
  intl: IntlShape;
  company: Company;
  /** Goods that the location sells. */
  goods: PlanGoods[];
  now: number;
}): string {
  const allowed = goods.filter((name) => isInvoicingEnabledFor(company, name));
  if (allowed.length === 0)
    return intl.formatMessage({
      defaultMessage: 'Paying with Company Invoice requires a subscription that allows it.',
    });
  if (allowed.length < goods.length || isSubscriptionUpcoming(company, now))
    return intl.formatMessage({
      defaultMessage: 'Members will be able to pay by Company Invoice for selected services.',
    });
  return intl.formatMessage({
    defaultMessage:
      'Company members can pay for selected services with Company Invoice. As a manager, you can pay for any service with Company Invoice regardless of the restrictions set above.',
  });
}
