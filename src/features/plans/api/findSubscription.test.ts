import type { Subscription } from '@/data/records/subscription';
import { createStore } from '@/data/store/createStore';
import { findSubscription } from './findSubscription';

const team = { subscriptionRef: 's2', planRef: 'team', planPeriod: 'month' };

test.each<[string, { own?: Subscription; ofCompany?: Subscription; isFound: boolean }]>([
  ["finds the company's new subscription", { ofCompany: team, isFound: true }],
  ["ignores the buyer's own subscription to the same plan", { own: team, isFound: false }],
  [
    'ignores the subscription that the company had before the purchase',
    { ofCompany: { ...team, subscriptionRef: 's1' }, isFound: false },
  ],
  ['ignores a subscription to another plan', { ofCompany: { ...team, planRef: 'flex' }, isFound: false }],
  [
    'ignores a subscription whose payment is pending',
    { ofCompany: { ...team, isSubscriptionPurchaseInProcess: true }, isFound: false },
  ],
])("%s after the response to a company's purchase was lost", async (_, { own, ofCompany, isFound }) => {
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
