import { useIntl } from 'react-intl';
import type { Subscription } from '@/data/records/subscription';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { usePlace } from '@/data/hooks/place';
import { PageBodyChoosePlanWithButton } from './PageBodyChoosePlanWithButton';
import { SectionDiscounts } from './SectionDiscounts';
import { SectionPlanGrants } from './SectionPlanGrants';
import { SectionSubscriptionDates } from './SectionSubscriptionDates';
import { SectionSubscriptionPrice } from './SectionSubscriptionPrice';

interface PageBodySubscriptionProps {
  /** The member or the company that has it. */
  subscriber: Subscription | undefined;
  /** A new one would be for the company. */
  planPurchaseAsBusiness?: boolean;
}

/** What somebody subscribes to, and what it costs; without a subscription, the plans to choose from. */
export function PageBodySubscription({ subscriber, planPurchaseAsBusiness }: PageBodySubscriptionProps) {
  const intl = useIntl();
  const { organization } = usePlace();

  if (subscriber?.isSubscriptionPurchaseInProcess)
    return (
      <PageBodyNoData
        text={intl.formatMessage({
          defaultMessage:
            'The subscription is pending and will be canceled in 15 minutes if the payment is not completed.',
        })}
      />
    );
  if (!subscriber?.planPeriod)
    return <PageBodyChoosePlanWithButton organization={organization} planPurchaseAsBusiness={planPurchaseAsBusiness} />;

  return (
    <PageBodyScrollView>
      <SectionSubscriptionDates subscription={subscriber} />
      <SectionPlanGrants credits={subscriber.planCredits} dayPasses={subscriber.planDayPasses} />
      <SectionDiscounts
        discountRoomBooking={subscriber.planDiscountRoomBooking}
        discountDeskBooking={subscriber.planDiscountDeskBooking}
        discountEvent={subscriber.planDiscountEvent}
        discountService={subscriber.planDiscountService}
        discountCredits={subscriber.planDiscountCredits}
        footer={intl.formatMessage({ defaultMessage: 'Discounts apply in all locations.' })}
      />
      <SectionSubscriptionPrice subscription={subscriber} />
    </PageBodyScrollView>
  );
}
