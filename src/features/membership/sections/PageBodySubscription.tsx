import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Subscription } from '@/data/records/subscription';
import { PageBodyChoosePlanWithButton } from '@/features/plans/sections/PageBodyChoosePlanWithButton';
import { SectionDiscounts } from '@/features/plans/sections/SectionDiscounts';
import { SectionPlanGrants } from '@/features/plans/sections/SectionPlanGrants';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageBodySubscriptionPending } from '../frames/PageBodySubscriptionPending';
import { SectionSubscriptionDates } from './SectionSubscriptionDates';
import { SectionSubscriptionPrice } from './SectionSubscriptionPrice';

interface PageBodySubscriptionProps {
  /** The member or company that has subscribed. */
  subscriber: Subscription | undefined;
  /** Whether a new subscription would be for the company. */
  planPurchaseAsBusiness?: boolean;
}

/** Details and price of a subscription. Without a subscription, shows the available plans. */
export function PageBodySubscription({ subscriber, planPurchaseAsBusiness }: PageBodySubscriptionProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();

  if (subscriber?.isSubscriptionPurchaseInProcess) return <PageBodySubscriptionPending subscription={subscriber} />;
  if (!subscriber?.planPeriod)
    return <PageBodyChoosePlanWithButton organization={organization} planPurchaseAsBusiness={planPurchaseAsBusiness} />;

  return (
    <PageBodyScrollView>
      <SectionSubscriptionDates subscription={subscriber} />
      <SectionPlanGrants subscription={subscriber} />
      <SectionDiscounts
        subscription={subscriber}
        footer={intl.formatMessage({ defaultMessage: 'Discounts apply in all locations.' })}
      />
      <SectionSubscriptionPrice subscription={subscriber} />
    </PageBodyScrollView>
  );
}
