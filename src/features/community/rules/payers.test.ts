import { createIntl } from 'react-intl';
import type { Membership } from '@/data/records/membership';
import { getWarning } from './payers';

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
