import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { formatCredits } from '@/data/money/prices';
import { getCurrentAndNextTerms } from '@/data/money/subscriptionTerms';
import { MONTH, type PlanPeriod } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { formatCurrentAndNextTerm } from '../rules/formatCurrentAndNextTerm';

interface SectionPlanGrantsProps {
  subscription: Subscription;
  /** Billing period of a plan that the user doesn't have yet. If set, footers explain the credits and day passes. */
  explainedPeriod?: PlanPeriod;
}

/** Credits and day passes of each billing period, if the location uses them. */
export function SectionPlanGrants({ explainedPeriod, subscription }: SectionPlanGrantsProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const isMonthly = explainedPeriod === MONTH;
  const terms = getCurrentAndNextTerms(subscription);
  return (
    <>
      {organization.creditsEnabled && terms.some(({ planCredits }) => planCredits) && (
        <SectionGroup
          header={intl.formatMessage({ defaultMessage: 'Credits' })}
          footer={
            explainedPeriod &&
            (isMonthly
              ? intl.formatMessage({
                  defaultMessage:
                    'Each month, you will receive credits that can be used to pay for some of our products and services. These credits expire if unused and are renewed at the beginning of each new subscription period.',
                })
              : intl.formatMessage({
                  defaultMessage:
                    'You will receive credits that can be used to pay for some of our products and services. These credits expire if unused and are renewed at the beginning of each new subscription period.',
                }))
          }
        >
          <ListItemLabelValue
            iconLeftNameAndroid="grade"
            label={intl.formatMessage({ defaultMessage: 'Expiring Credits' })}
            value={formatCurrentAndNextTerm(intl, subscription, ({ planCredits }) => formatCredits(planCredits ?? 0))}
          />
        </SectionGroup>
      )}
      {organization.dayPassesEnabled && terms.some(({ planDayPasses }) => planDayPasses) && (
        <SectionGroup
          header={intl.formatMessage({ defaultMessage: 'Day Passes' })}
          footer={
            explainedPeriod &&
            (isMonthly
              ? intl.formatMessage({
                  defaultMessage:
                    'Each month, you will receive day passes that can be used to book desks. These day passes expire if unused and are renewed at the beginning of each new subscription period.',
                })
              : intl.formatMessage({
                  defaultMessage:
                    'You will receive day passes that can be used to book desks. These day passes expire if unused and are renewed at the beginning of each new subscription period.',
                }))
          }
        >
          <ListItemLabelValue
            iconLeftNameAndroid="local-activity"
            label={intl.formatMessage({ defaultMessage: 'Expiring Day Passes' })}
            value={formatCurrentAndNextTerm(intl, subscription, ({ planDayPasses = 0 }) => String(planDayPasses))}
          />
        </SectionGroup>
      )}
    </>
  );
}
