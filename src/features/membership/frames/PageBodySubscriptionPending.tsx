import { useIntl } from 'react-intl';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { membershipTexts } from '../rules/texts';

/** In place of a subscription whose payment is under way. */
export function PageBodySubscriptionPending() {
  return <PageBodyNoData text={useIntl().formatMessage(membershipTexts.subscriptionPending)} />;
}
