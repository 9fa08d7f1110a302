import type { Subscription } from '@/data/records/subscription';
import { createStore } from '@/data/store/createStore';
import { findSubscription } from './findSubscription';

const team = { subscriptionRef: 's2', planRef: 'team', planPeriod: 'month' };

test.each<[string, { own?: Subscription; ofCompany?: Subscription; isFound: boolean }]>([
  ['has arrived', { ofCompany: team, isFound: true }],
  ['never arrived, though its buyer has a plan of their own', { own: team, isFound: false }],
  [
    'never arrived, as the company had that one before',
    { ofCompany: { ...team, subscriptionRef: 's1' }, isFound: false },
  ],
  ['never arrived, but another plan did', { ofCompany: { ...team, planRef: 'flex' }, isFound: false }],
  ['waits for its payment', { ofCompany: { ...team, isSubscriptionPurchaseInProcess: true }, isFound: false }],
])('a plan for a company whose answer got lost %s', async (_, { own, ofCompany, isFound }) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const isOwn = String(address).includes('/my');
    return new Response(
      JSON.stringify(isOwn ? { memberships: [{ id: 3, ...own }] } : { company: { id: 'oak', ...ofCompany } }),
    );
  });
  const sent = { company: { id: 'oak', subscriptionRef: 's1' }, organizationRef: 'pier', planRef: 'team' };
  const found = await createStore().dispatch(findSubscription(sent, {} as never));
  expect(found !== undefined).toBe(isFound);
});
