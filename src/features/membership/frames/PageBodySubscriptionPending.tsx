import { useIntl } from 'react-intl';
import type { Subscription } from '@/data/records/subscription';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { getPendingSubscriptionText } from '../rules/texts';

/** Replaces the details of a subscription while its payment is pending. */
export function PageBodySubscriptionPending({ subscription }: { subscription: Subscription }) {
  return <PageBodyNoData text={useIntl().formatMessage(getPendingSubscriptionText(subscription))} />;
}
