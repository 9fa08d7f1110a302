import { createIntl } from 'react-intl';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED, INTEGRATION_SYNC_STATUS_ERROR } from '@/data/records/integration';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { getThemeDefaultByScheme } from '@/ui/theme/themeNative';
import { getSubscriberLines, getSubscriberWarning } from './payers';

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

test.each<[string, Partial<Membership>, Partial<Organization>, string | undefined]>([
  ['whose invitation was lost', invited, {}, 'Invitation not delivered'],
  ['who has signed in all the same', { ...invited, isActivated: true }, {}, undefined],
  ['who has left', { ...invited, type: 'nonmember' }, {}, undefined],
  ['for whom no door opens', lockedOut as Membership, {}, 'Kisi: Sync failed'],
  ['whose doors have no lock any more', lockedOut as Membership, { kisiConnectionStatus: undefined }, undefined],
  ['whose subscription has ended', { ...lockedOut, planPeriod: null } as Membership, {}, undefined],
  ['who could not be charged', { billAutoChargeFailed: true }, {}, 'Payment Failed'],
])('the warning about somebody %s', (_, state, settings, warning) => {
  expect(getSubscriberWarning(intl, { ...organization, ...settings }, state as Membership)).toBe(warning);
});

test('whose first payment is awaited has no subscription to miss', () => {
  const subscriber = { isSubscriptionPurchaseInProcess: true };
  const lines = getSubscriberLines({
    intl,
    theme: getThemeDefaultByScheme('light'),
    organization,
    subscriber,
    isNonmember: false,
  });
  expect(lines.line3Text).toBe('Pending Payment');
});
