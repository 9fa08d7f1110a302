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
import { getDoorAccessErrors } from './doorAccessErrors';
import { getBillBalances } from './getBillBalances';

/** A company or member, with the fields that both lists show. */
export type Subscriber = Payer & Subscription;

/** Whether the invitation email could not be delivered. False once the member has signed in. */
export const isInvitationUndelivered = ({ isActivated, isEmailDeliveryFailed, type }: Partial<Membership>): boolean =>
  type === 'member' && isActivated === false && isEmailDeliveryFailed === true;

/** Returns a warning for administrators, if there is a problem. The page of the company or member has the details. */
export function getSubscriberWarning(
  intl: IntlShape,
  organization: Organization,
  subscriber: Subscriber | Membership,
): string | undefined {
  const syncFailed = intl.formatMessage({ defaultMessage: 'Sync failed' });
  const doorErrors = subscriber.planPeriod ? getDoorAccessErrors(subscriber, organization) : [];
  const warnings = [
    organization.chargeCardEnabled &&
      subscriber.billAutoChargeFailed &&
      intl.formatMessage({ defaultMessage: 'Payment Failed' }),
    isInvitationUndelivered(subscriber) && intl.formatMessage({ defaultMessage: 'Invitation not delivered' }),
    ...doorErrors.map(({ integration }) => `${integration}: ${syncFailed}`),
  ];
  return join(warnings, ', ') || undefined;
}

/** Returns the second and third line of a row on phones: the invoice balance, if there is one, and the subscription. */
export function getSubscriberRowLines({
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
  /** Whether the member uses the subscription of a company, and so doesn't need one of their own. */
  isPaidByCompany?: boolean;
}) {
  const { isSubscriptionPurchaseInProcess, planPeriod } = subscriber;
  const balance = getBillBalances(subscriber).some(Boolean)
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
