import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Form } from '@/data/hooks/useForm';
import { CREDITS_EMOJI } from '@/data/money/prices';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';

interface PlanAmountFields {
  credits: string;
  dayPasses: string;
}

interface SectionPlanAmountsProps {
  form: Form<PlanAmountFields>;
  /** Amounts in the current period of a subscription. Changed amounts apply from the next period on. */
  current?: PlanAmountFields;
  /** Says when changed amounts apply. */
  textLater?: string;
  textErrorCredits?: string;
}

/** Fields for the credits and day passes of each billing period, if the location uses them. */
export function SectionPlanAmounts({ form, current, textErrorCredits, textLater }: SectionPlanAmountsProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const { credits, dayPasses } = form.values;
  return (
    <>
      {organization.creditsEnabled && (
        <SectionGroupInput
          {...form.getFieldProps('credits')}
          header={intl.formatMessage({ defaultMessage: 'Credits' })}
          type="number"
          iconLeftNameAndroid="grade"
          label={intl.formatMessage(
            { defaultMessage: 'Expiring Credits, {pointEmoji}' },
            { pointEmoji: CREDITS_EMOJI },
          )}
          textHelper={
            credits === (current?.credits ?? credits)
              ? intl.formatMessage({
                  defaultMessage:
                    'Expiring credits automatically accrue at the beginning of plan period and expire at the end.',
                })
              : textLater
          }
          textError={textErrorCredits ?? intl.formatMessage({ defaultMessage: 'Type a valid amount of credits.' })}
        />
      )}
      {organization.dayPassesEnabled && (
        <SectionGroupInput
          {...form.getFieldProps('dayPasses')}
          header={intl.formatMessage({ defaultMessage: 'Day Passes' })}
          type="number"
          iconLeftNameAndroid="local-activity"
          label={intl.formatMessage({ defaultMessage: 'Expiring Day Passes' })}
          textHelper={
            dayPasses === (current?.dayPasses ?? dayPasses)
              ? intl.formatMessage({
                  defaultMessage:
                    'Expiring day passes automatically accrue at the beginning of plan period and expire at the end.',
                })
              : textLater
          }
          textError={intl.formatMessage({ defaultMessage: 'Type a valid amount of day passes.' })}
        />
      )}
    </>
  );
}
