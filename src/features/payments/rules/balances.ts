import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { formatDurationRounded } from '@/data/dates/durations';
import { formatCredits, roundSum } from '@/data/money/prices';
import { isSubscriptionUpcoming } from '@/data/money/subscriptionDates';
import type { Payer } from '@/data/records/payer';
import type { Subscription } from '@/data/records/subscription';
import type { PayerKind } from '../frames/PayerLoadGate';

/* Credits and day passes. A part of each balance can expire at the end of a billing period. */

type BalanceHolder = Partial<Payer & Subscription>;

const balanceTexts = {
  credits: defineMessages({
    title: { defaultMessage: 'Credits' },
    manage: { defaultMessage: 'Manage Credits' },
    expire: {
      id: 'suite-page-organization-membership-user-credits-expire',
      defaultMessage: '{pointsExpiring} expire on {date}.',
    },
  }),
  dayPasses: defineMessages({
    title: { defaultMessage: 'Day Passes' },
    manage: { defaultMessage: 'Manage Day Passes' },
    expire: { defaultMessage: 'Expire on {date}.' },
  }),
};

const dayPassesDisabledTexts = defineMessages({
  off: { defaultMessage: 'The location does not have day passes enabled.' },
}).off;

const creditsDisabledTexts = defineMessages({
  managed: {
    id: 'suite-page-organization-community-user-credits-error-credit-system-off',
    defaultMessage: 'The credit system is disabled.',
  },
  own: {
    id: 'suite-page-organization-membership-user-credits-error-credit-system-off',
    defaultMessage: 'The location`s credit system is disabled.',
  },
  ownCompany: { defaultMessage: 'The location does not use a credit system.' },
});

export interface Balance {
  title: MessageDescriptor;
  /** Header of the section in which administrators change the balance. */
  manage: MessageDescriptor;
  /** Says how much expires, and when. */
  expire: MessageDescriptor;
  total: 'creditsBalance' | 'dayPassesBalance';
  expiring: 'creditsBalanceExpiring' | 'dayPassesBalanceExpiring';
  isEnabled: 'creditsEnabled' | 'dayPassesEnabled';
  /** Shown if the location doesn't use this balance, by the role of the payer. */
  closed: Record<PayerKind, MessageDescriptor>;
  format: (balance: number) => number | string;
  /** Initial amount when administrators change the balance. */
  usualAmount: number;
}

/** Credits and day passes by their names in the URLs of the pages. */
export const balances: Record<'credits' | 'day_passes', Balance> = {
  credits: {
    ...balanceTexts.credits,
    total: 'creditsBalance',
    expiring: 'creditsBalanceExpiring',
    isEnabled: 'creditsEnabled',
    closed: { ...creditsDisabledTexts, company: creditsDisabledTexts.managed, member: creditsDisabledTexts.managed },
    format: formatCredits,
    usualAmount: 10,
  },
  day_passes: {
    ...balanceTexts.dayPasses,
    total: 'dayPassesBalance',
    expiring: 'dayPassesBalanceExpiring',
    isEnabled: 'dayPassesEnabled',
    closed: {
      company: dayPassesDisabledTexts,
      member: dayPassesDisabledTexts,
      own: dayPassesDisabledTexts,
      ownCompany: dayPassesDisabledTexts,
    },
    format: (balance) => balance,
    usualAmount: 1,
  },
};

/** Returns how much of the user's own balance expires, and when. Undefined if nothing expires. */
export function getExpiryLabel(intl: IntlShape, balance: Balance, holder: BalanceHolder): string | undefined {
  const { [balance.expiring]: expiring = 0, planIntervalDateEnd, planTimezoneId } = holder;
  if (expiring <= 0 || !planIntervalDateEnd) return undefined;
  return intl.formatMessage(balance.expire, {
    pointsExpiring: formatCredits(expiring),
    date: formatDate(intl, planIntervalDateEnd, getDateTimeConfig(planTimezoneId)),
  });
}

/** Like `getExpiryLabel`, but for administrators: returns the time that is left. */
export function getExpiryNotice(
  intl: IntlShape,
  balance: Balance,
  { [balance.expiring]: expiring = 0, planIntervalDateEnd }: BalanceHolder,
  now: number,
): string | undefined {
  const left = Date.parse(planIntervalDateEnd ?? '') - now;
  if (expiring <= 0 || !(left > 0)) return undefined;
  return intl.formatMessage(
    { defaultMessage: 'Expire in {duration}.' },
    { duration: formatDurationRounded(intl, left) },
  );
}

/** Only a subscription that has started includes expiring credits or day passes. */
export const hasStartedSubscription = (holder: BalanceHolder, now: number) =>
  Boolean(holder.planPeriod) && !isSubscriptionUpcoming(holder, now);

/** Calculates the permanent credits from the total, because their own field may be outdated. */
export const getPermanentCredits = ({ creditsBalance = 0, creditsBalanceExpiring = 0 }: BalanceHolder) =>
  creditsBalance - creditsBalanceExpiring;

/** Returns the initial amount to take from a balance: the usual one, or less if the balance is lower. */
export const getDefaultChargeAmount = ({ usualAmount }: Balance, available = usualAmount): string =>
  String(Math.max(0, Math.min(usualAmount, roundSum(available))));
