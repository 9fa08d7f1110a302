import { createIntl } from 'react-intl';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED, INTEGRATION_SYNC_STATUS_ERROR } from '@/data/records/integration';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { getThemeDefaultByScheme } from '@/ui/theme/themeNative';
import { getSubscriberRowLines, getSubscriberWarning } from './payers';

const intl = createIntl({ locale: 'en' });

const organization = {
  chargeCardEnabled: true,
  kisiConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
} as Organization;
const invited = { type: 'member', isActivated: false, isEmailDeliveryFailed: true } as Membership;
const lockedOut = {
  planPeriod: 'MONTH',
  kisiGroupSyncStatus: INTEGRATION_SYNC_STATUS_ERROR,
  kisiGroupSyncError: 'User limit reached',
};

test.each<[string, Partial<Membership>, string]>([
  ['whose invitation was not delivered', invited, 'Invitation not delivered'],
  ['whose access control sync has failed', lockedOut as Membership, 'Kisi: Sync failed'],
  ['whose card could not be charged', { billAutoChargeFailed: true }, 'Payment Failed'],
])('warns about a member %s', (_, member, warning) => {
  expect(getSubscriberWarning(intl, organization, member as Membership)).toBe(warning);
});

test.each<[string, Partial<Membership>, Partial<Organization>]>([
  ['who has signed in without the invitation', { ...invited, isActivated: true }, {}],
  ['who has left the location', { ...invited, type: 'nonmember' }, {}],
  ['with a sync error if the service was disconnected', lockedOut as Membership, { kisiConnectionStatus: undefined }],
  ['with a sync error if the subscription has ended', { ...lockedOut, planPeriod: null } as Membership, {}],
])('does not warn about a member %s', (_, member, settings) => {
  expect(getSubscriberWarning(intl, { ...organization, ...settings }, member as Membership)).toBeUndefined();
});

test('shows a pending first payment instead of a missing subscription', () => {
  const subscriber = { isSubscriptionPurchaseInProcess: true };
  const lines = getSubscriberRowLines({
    intl,
    theme: getThemeDefaultByScheme('light'),
    organization,
    subscriber,
    isNonmember: false,
  });
  expect(lines.line3Text).toBe('Pending Payment');
});
