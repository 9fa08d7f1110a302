import { useIntl } from 'react-intl';
import { useNow } from '@/data/hooks/useClock';
import { formatCurrentPeriod, formatSubscriptionDate } from '@/data/money/subscriptionDates';
import { getCurrentAndNextTerms } from '@/data/money/subscriptionTerms';
import type { Subscription } from '@/data/records/subscription';
import { formatCurrentAndNextTerm } from '@/features/plans/rules/formatCurrentAndNextTerm';
import { getPlanTitle } from '@/features/plans/rules/planTexts';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';

/** Title, start or end date and current billing period of a subscription. */
export function SectionSubscriptionDates({ subscription }: { subscription: Subscription }) {
  const intl = useIntl();
  const date = formatSubscriptionDate({ intl, now: useNow(), subscription });
  const period = formatCurrentPeriod(intl, subscription);
  const hasName = getCurrentAndNextTerms(subscription).some(({ planTitle }) => planTitle);
  return (
    <SectionGroup
      header={hasName && formatCurrentAndNextTerm(intl, subscription, ({ planTitle }) => getPlanTitle(intl, planTitle))}
      headerIsLarge
      isIndented={false}
      footer={intl.formatMessage({ defaultMessage: 'Contact administrator to change or cancel your subscription.' })}
    >
      {date && <TextUniversalSmall>{date}</TextUniversalSmall>}
      {period && (
        <TextUniversalSmall>
          {intl.formatMessage({ defaultMessage: 'Current Period: {period}' }, { period })}
        </TextUniversalSmall>
      )}
    </SectionGroup>
  );
}
