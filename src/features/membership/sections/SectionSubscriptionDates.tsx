import { useIntl } from 'react-intl';
import { getCurrentPeriod, getSubscriptionDate } from '@/data/helpers/subscriptionDates';
import { listTerms } from '@/data/helpers/subscriptionTerms';
import { useNow } from '@/data/hooks/useClock';
import type { Subscription } from '@/data/records/subscription';
import { formatTerm } from '@/features/plans/rules/formatTerm';
import { getPlanTitle } from '@/features/plans/rules/planTexts';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';

/** The name of a subscription, when it starts or ends, and the period that runs. */
export function SectionSubscriptionDates({ subscription }: { subscription: Subscription }) {
  const intl = useIntl();
  const date = getSubscriptionDate({ intl, now: useNow(), subscription });
  const period = getCurrentPeriod(intl, subscription);
  const hasName = listTerms(subscription).some(({ planTitle }) => planTitle);
  return (
    <SectionGroup
      header={hasName && formatTerm(intl, subscription, ({ planTitle }) => getPlanTitle(intl, planTitle))}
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
