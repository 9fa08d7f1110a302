import { useIntl } from 'react-intl';
import { formatDate, getDateConfig } from '@/data/dates/dateFormats';
import { addDays, type DateObject } from '@/data/dates/dates';
import { getDateFromDateObject, getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { useNow } from '@/data/hooks/useClock';
import type { Form } from '@/data/hooks/useForm';
import { formatCurrentPeriod, isSubscriptionUpcoming } from '@/data/money/subscriptionDates';
import { isFirstPeriodPrepaid } from '@/data/money/subscriptionTerms';
import { DAY, PLAN_PERIODS_ARRAY } from '@/data/records/plan';
import type { Subscription, SubscriptionCycle } from '@/data/records/subscription';
import { DatePicker } from '@/ui/inputs/DatePicker';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getPlanPeriodTranslated } from '../rules/planTexts';
import {
  getSubscriptionEndRenewalItems,
  getSubscriptionPeriodEndDate,
  SUBSCRIPTION_END_RENEWAL_NEVER,
  SUBSCRIPTION_END_RENEWAL_ON_DATE,
} from '../rules/subscriptionEnd';
import { applyDates, CUSTOM_PLAN, getDefaultEndDate, type SubscriptionValues } from '../rules/subscriptionForm';
import { SectionFooterCycles } from './SectionFooterCycles';

interface SectionSubscriptionPeriodProps {
  form: Form<SubscriptionValues>;
  /** The subscription before the changes. A new one has no billing period yet. */
  subscription: Subscription;
  /** Ends of the next billing periods, based on the values in the form. */
  cycles: SubscriptionCycle[] | undefined;
  timezoneId: string;
}

/** Form fields for the start, end and billing period of a subscription. */
export function SectionSubscriptionPeriod({ form, subscription, cycles, timezoneId }: SectionSubscriptionPeriodProps) {
  const intl = useIntl();
  const now = useNow();
  const { end, planPeriod, planRef, start } = form.values;
  const isNew = !subscription.planPeriod;
  const hasBegun = !isNew && !isSubscriptionUpcoming(subscription, now);
  const currentPeriod = isNew ? undefined : formatCurrentPeriod(intl, subscription);

  const getDay = (date: number) => getDateObjectFromInTimezone({ date, timezoneId });
  const getStartOf = (date: DateObject) => getDateFromDateObject({ date, timezoneId });
  const change = (dates: Partial<Pick<SubscriptionValues, 'start' | 'end'>>) =>
    form.setValues(applyDates(dates, form.values, timezoneId));

  const periodLabel = intl.formatMessage({ defaultMessage: 'Period' });
  const startLabel = intl.formatMessage({ defaultMessage: 'Start Date' });
  const firstEndDay = getDay(isNew ? now : Date.parse(subscription.planIntervalDateEnd ?? '') || now);

  return (
    <SectionGroup
      footer={
        end !== undefined && (
          <SectionFooterCycles
            cycles={cycles}
            isPaid={isFirstPeriodPrepaid(subscription) && end < Date.parse(cycles?.[0]?.endDate ?? '')}
            onCycleSelect={({ endDate }) => change({ end: Date.parse(endDate) })}
          />
        )
      }
    >
      {isNew && planRef === CUSTOM_PLAN ? (
        <ListItemSelect
          label={periodLabel}
          items={getSelectItems(intl, PLAN_PERIODS_ARRAY, getPlanPeriodTranslated)}
          selected={planPeriod}
          onChange={(period) => form.setValues({ planPeriod: period, customPeriod: period })}
        />
      ) : (
        <ListItemLabelValue label={periodLabel} value={getPlanPeriodTranslated(intl, planPeriod)} />
      )}
      {hasBegun ? (
        <ListItemLabelValue
          iconLeftNameAndroid="access-time"
          label={startLabel}
          value={formatDate(intl, start, getDateConfig(timezoneId))}
        />
      ) : (
        <DatePicker
          iconLeftNameAndroid="access-time"
          label={startLabel}
          date={getDay(start)}
          minimumDate={isNew ? undefined : addDays(getDay(now), 1)}
          onChange={(day) => change({ start: getStartOf(day) })}
        />
      )}
      {currentPeriod && (
        <ListItemLabelValue label={intl.formatMessage({ defaultMessage: 'Current Period' })} value={currentPeriod} />
      )}
      <ListItemSelect
        label={intl.formatMessage({ defaultMessage: 'End Renewal' })}
        items={getSubscriptionEndRenewalItems(intl)}
        selected={end === undefined ? SUBSCRIPTION_END_RENEWAL_NEVER : SUBSCRIPTION_END_RENEWAL_ON_DATE}
        onChange={(renewal) =>
          change({
            end:
              renewal === SUBSCRIPTION_END_RENEWAL_NEVER
                ? undefined
                : (end ?? getDefaultEndDate(subscription, form.values, timezoneId)),
          })
        }
      />
      {end !== undefined && (
        <DatePicker
          label={intl.formatMessage({ defaultMessage: 'End Date' })}
          date={getDay(end)}
          minimumDate={firstEndDay}
          // The subscription includes the whole selected day, as it does with the suggested end dates.
          onChange={(day) =>
            change({
              end: getSubscriptionPeriodEndDate({ dateStartMsec: getStartOf(day), planPeriod: DAY, timezoneId }),
            })
          }
        />
      )}
    </SectionGroup>
  );
}
