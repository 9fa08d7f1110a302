import type { IntlShape } from 'react-intl';
import { formatBillBalance } from '@/data/money/formatBillBalance';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';
import type { Subscription } from '@/data/records/subscription';
import { join } from '@/data/texts/texts';
import { getPlanTitle } from '@/features/plans/rules/planTexts';
import type { ThemeNative } from '@/ui/theme/themeNative';
import { getDoorErrors } from './doorErrors';
import { getBalancesByCurrency } from './getBalancesByCurrency';

/** A company, or a member: the lists of a community tell the same of both. */
export type Subscriber = Payer & Subscription;

/** Whether somebody still waits for a mail that could not be delivered. Who has signed in needs none any more. */
export const isInvitationLost = ({ isActivated, isEmailDeliveryFailed, type }: Partial<Membership>): boolean =>
  type === 'member' && isActivated === false && isEmailDeliveryFailed === true;

/** Why an administrator should look after them, if so: what their page says, too. */
export function getSubscriberWarning(
  intl: IntlShape,
  organization: Organization,
  subscriber: Subscriber | Membership,
): string | undefined {
  const syncFailed = intl.formatMessage({ defaultMessage: 'Sync failed' });
  const doorErrors = subscriber.planPeriod ? getDoorErrors(subscriber, organization) : [];
  const warnings = [
    organization.chargeCardEnabled &&
      subscriber.billAutoChargeFailed &&
      intl.formatMessage({ defaultMessage: 'Payment Failed' }),
    isInvitationLost(subscriber) && intl.formatMessage({ defaultMessage: 'Invitation not delivered' }),
    ...doorErrors.map(({ integration }) => `${integration}: ${syncFailed}`),
  ];
  return join(warnings, ', ') || undefined;
}

/** The second and third line of a row on a phone: the balance, if there is one, and the subscription. */
export function getSubscriberLines({
  intl,
  theme,
  organization,
  subscriber,
  isNonmember,
  isPaidByCompany = false,
}: {
  intl: IntlShape;
  theme: ThemeNative;
  organization: Organization;
  subscriber: Subscriber;
  isNonmember: boolean;
  /** Who belongs to a company has its subscription, and none of their own to miss. */
  isPaidByCompany?: boolean;
}) {
  const { isSubscriptionPurchaseInProcess, planPeriod } = subscriber;
  const balance = getBalancesByCurrency(subscriber).some(Boolean)
    ? formatBillBalance({ intl, organization, payer: subscriber, field: 'billBalanceTotal' })
    : undefined;
  if (planPeriod && !isNonmember)
    return {
      line2Text: balance,
      line3Text: getPlanTitle(intl, getCurrentTerms(subscriber).planTitle),
      isLine3Written: true,
    };
  if (isSubscriptionPurchaseInProcess)
    return { line2Text: balance, line3Text: intl.formatMessage({ defaultMessage: 'Pending Payment' }) };
  if (isNonmember || isPaidByCompany) return { line2Text: balance };
  return {
    line2Text: balance,
    line3Text: intl.formatMessage({ defaultMessage: 'No Subscription' }),
    line3StyleColor: theme.warningText,
  };
}
