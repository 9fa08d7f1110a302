import { createIntl } from 'react-intl';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { getSubscriberLines, getWarning } from './payers';

const intl = createIntl({ locale: 'en' });

test.each<[Partial<Membership>, string | undefined]>([
  [{}, 'Invitation not delivered'],
  [{ billAutoChargeFailed: true }, 'Payment Failed, Invitation not delivered'],
  [{ isActivated: true }, undefined],
  [{ type: 'nonmember' }, undefined],
])('whose invitation was lost, and now is %j, has the warning %s', (state, warning) => {
  const invited = { type: 'member', isActivated: false, isEmailDeliveryFailed: true } as Membership;
  expect(getWarning(intl, { ...invited, ...state })).toBe(warning);
});

test('whose first payment is awaited has no subscription to miss', () => {
  const subscriber = { isSubscriptionPurchaseInProcess: true };
  const lines = getSubscriberLines({ intl, organization: {} as Organization, subscriber, isNonmember: false });
  expect(lines.line3Text).toBe('Pending Payment');
});
