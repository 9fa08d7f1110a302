import type { IntlShape } from 'react-intl';
import { getDoorAccessGroups } from '@/data/access/doorAccess';
import { isDeepEqual } from '@/data/comparison/deepEqual';
import { MINUTE } from '@/data/dates/durations';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import type { Organization } from '@/data/records/organization';
import type { Subscription, SubscriptionCycle } from '@/data/records/subscription';
import { join } from '@/data/texts/texts';
import { CUSTOM_PLAN, getSubscriptionValues, type SubscriptionValues } from './subscriptionForm';

interface SubscriptionChangesOptions {
  intl: IntlShape;
  organization: Organization;
  /** The subscription before the changes. */
  subscription: Subscription;
  values: SubscriptionValues;
  /** Undefined until the cycles are loaded. */
  cycles: SubscriptionCycle[] | undefined;
}

/**
 * Returns the current terms of a subscription, and texts about when its changes apply. A period that is already paid
 * keeps its terms. Before the first payment, changes apply immediately, so there are no texts.
 */
export function getSubscriptionChanges({
  intl,
  organization,
  subscription,
  values,
  cycles,
}: SubscriptionChangesOptions) {
  const { planIntervalDateEnd, planIntervalDateStart, planIntervalTerms } = subscription;
  if (!planIntervalDateStart && !planIntervalTerms) return {};

  const current = getSubscriptionValues(getCurrentTerms(subscription), 0);
  const { end = Number.POSITIVE_INFINITY, planAddons, planRef, planTitle, price } = values;
  // A period ends a minute before the next one starts, so allow a difference of a minute.
  const isLastPeriod = end <= Date.parse(cycles?.[0]?.endDate ?? planIntervalDateEnd ?? '') + MINUTE;
  const textNever = isLastPeriod ? getNoRenewalText(intl, Boolean(planIntervalDateStart)) : undefined;
  const textChanges =
    textNever ?? intl.formatMessage({ defaultMessage: 'Changes will apply on the next renewal date.' });

  const isPlanChanged =
    planRef !== current.planRef || (planRef === CUSTOM_PLAN && planTitle.trim() !== current.planTitle);
  const isPriceChanged = price !== current.price || !isDeepEqual(planAddons, current.planAddons);
  const areDoorsChanged =
    planIntervalDateStart &&
    !isDeepEqual(getDoorAccessGroups(values, organization), getDoorAccessGroups(current, organization));
  const textDoors = areDoorsChanged
    ? intl.formatMessage({ defaultMessage: 'Access to doors changes immediately.' })
    : undefined;
  return {
    current,
    textChange: textNever ?? intl.formatMessage({ defaultMessage: 'The change will apply on the next renewal date.' }),
    textChanges,
    textDoors,
    textPlan: isPlanChanged ? join([textChanges, textDoors]) : undefined,
    textPrice: isPriceChanged ? textChanges : undefined,
  };
}

const getNoRenewalText = (intl: IntlShape, hasBegun: boolean) =>
  hasBegun
    ? intl.formatMessage({
        defaultMessage: 'Changes will not apply because the subscription ends with the current period.',
      })
    : intl.formatMessage({
        defaultMessage: 'Changes will not apply because the subscription ends with its first period.',
      });
