import { useIntl } from 'react-intl';
import type { Subscription } from '@/data/records/subscription';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { getPendingSubscriptionText } from '../rules/texts';

/** In place of a subscription whose payment is under way. */
export function PageBodySubscriptionPending({ subscription }: { subscription: Subscription }) {
  return <PageBodyNoData text={useIntl().formatMessage(getPendingSubscriptionText(subscription))} />;
}
