import { useIntl } from 'react-intl';
import { formatCredits } from '@/data/helpers/prices';
import { usePlace } from '@/data/hooks/place';
import { MONTH, type PlanPeriod } from '@/data/records/plan';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';

interface SectionPlanGrantsProps {
  credits: number | null | undefined;
  dayPasses: number | undefined;
  /** The plan's, for those who don't have it yet: they are told how often they get what, and what it is good for. */
  explainedPeriod?: PlanPeriod;
}

/** The credits and day passes that come with each period of a plan, where the location has them. */
export function SectionPlanGrants({ credits, dayPasses, explainedPeriod }: SectionPlanGrantsProps) {
  const intl = useIntl();
  const { organization } = usePlace();
  const isMonthly = explainedPeriod === MONTH;
  return (
    <>
      {organization.creditsEnabled && Boolean(credits) && (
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
            value={formatCredits(credits ?? 0)}
          />
        </SectionGroup>
      )}
      {organization.dayPassesEnabled && Boolean(dayPasses) && (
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
            value={dayPasses}
          />
        </SectionGroup>
      )}
    </>
  );
}
