import { createIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Subscription } from '@/data/records/subscription';
import { getSubscriptionChanges } from './subscriptionChanges';
import { getSubscriptionValues, type SubscriptionValues } from './subscriptionForm';

const intl = createIntl({ locale: 'en' });
const organization = { kisiConnectionStatus: 'INTEGRATION_CONNECTION_STATUS_CONNECTED' } as Organization;
const later = 'Changes will apply on the next renewal date.';
const doors = 'Access to doors changes immediately.';
const team = { planPeriod: 'MONTH', planRef: 'team', planTitle: 'Team', planPrice: 580, kisiGroupRef: 7 };
const running = { ...team, planIntervalDateStart: '2026-03-01', planIntervalDateEnd: '2026-03-31' };
const paidAhead = { ...team, planIntervalTerms: team };
const flex = { planRef: 'flex', price: '120', kisiGroup: '3' };
const moved = { ...running, planRef: 'flex', planPrice: 120, planIntervalTerms: team };

test.each<[string, Subscription, Partial<SubscriptionValues>, (string | undefined)[]]>([
  ['runs and is not changed', running, {}, [undefined, undefined, undefined]],
  ['runs and gets another plan', running, flex, [`${later} ${doors}`, later, doors]],
  ['already changes its plan with the next period', moved, {}, [later, later, undefined]],
  ['is paid before it starts', paidAhead, flex, [later, later, undefined]],
  ['is not paid yet', team, flex, [undefined, undefined, undefined]],
  [
    'ends with its paid first period',
    paidAhead,
    { ...flex, end: Date.parse('2026-03-31') },
    [expect.stringMatching(/not apply.* first period/), expect.stringMatching(/not apply/), undefined],
  ],
  [
    'ends within the last minute of its period',
    running,
    { price: '600', end: Date.parse('2026-03-31T00:00:45Z') },
    [undefined, expect.stringMatching(/not apply.* current period/), undefined],
  ],
])('explains when changes apply to a subscription that %s', (_, subscription, edited, texts) => {
  const values = { ...getSubscriptionValues(subscription, 0), ...edited };
  const cycles = [{ number: 1, endDate: '2026-03-31' }];
  const { textDoors, textPlan, textPrice } = getSubscriptionChanges({
    intl,
    organization,
    subscription,
    values,
    cycles,
  });
  expect([textPlan, textPrice, textDoors]).toEqual(texts);
});
