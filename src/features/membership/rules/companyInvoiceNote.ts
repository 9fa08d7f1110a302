import type { IntlShape } from 'react-intl';
import { isSubscriptionUpcoming } from '@/data/money/subscriptionDates';
import type { Company } from '@/data/records/company';
import type { PlanGoods } from '@/data/records/goods';

/** The subscription decides what may go on the invoice at all. */
export const isInvoicingEnabledFor = (company: Company, goods: PlanGoods) => Boolean(company[`bill${goods}Enabled`]);

/** What managers read of the company's invoice: who can put what on it, now or once the subscription has begun. */
export function getCompanyInvoiceNote({
  intl,
  company,
  goods,
  now,
}: {
  intl: IntlShape;
  company: Company;
  /** What the location sells. */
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
