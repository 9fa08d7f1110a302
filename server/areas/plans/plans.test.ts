/** @jest-environment node */
import { startTestServer } from '../../testClient';

test('lets administrators edit plans, and shows other users only the plans that they can buy', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const ben = await server.signIn('ben@example.com');
  const plan = { organizationRef: 'harbor-pier', title: 'Nights', period: 'WEEK', price: 30, selfSignupEnabled: false };
  expect((await ben('POST', '/plans/v1.0', { plan })).status).toBe(403);
  expect((await anna('POST', '/plans/v1.0', { plan: { ...plan, period: 'CENTURY' } })).status).toBe(400);
  const { id } = (await anna('POST', '/plans/v1.0', { plan })).body.plan;

  const isListed = async (client: typeof ben) => {
    const { plans } = (await client('GET', '/plans/v1.0?organizationRef=harbor-pier')).body;
    return plans.some((each: typeof plan & { id: string }) => each.id === id);
  };
  expect([await isListed(anna), await isListed(ben)]).toEqual([true, false]);
  expect((await ben('GET', `/plans/v1.0/${id}`)).status).toBe(404);
  const getRefusal = async (planId: string) => (await ben('GET', `/plans/v1.0/${planId}`)).body.type;
  expect([await getRefusal(id), await getRefusal('nowhere')]).toEqual([
    'EXCEPTION_PLAN_NOT_FOR_SIGN_UP',
    'EXCEPTION_PLAN_NOT_FOUND',
  ]);

  const change = { plan: { period: 'DAY', organizationRef: 'old-town-studios', price: 35, selfSignupEnabled: true } };
  expect((await ben('PUT', `/plans/v1.0/${id}`, change)).status).toBe(403);
  expect((await anna('PUT', `/plans/v1.0/${id}`, change)).body.plan).toMatchObject({
    ...plan,
    ...change.plan,
    period: 'WEEK',
    organizationRef: 'harbor-pier',
  });
  expect((await server.createClient()('GET', `/plans/v1.0/${id}`)).body.plan.price).toBe(35);

  // The location advertises its plans as long as one of them can be bought.
  const isOffered = async () =>
    (await server.createClient()('GET', '/organizations/v1.0/harbor-pier')).body.organization.planSelfSignupAvailable;
  expect(await isOffered()).toBe(true);
  for (const each of server.data.plans) if (each.id !== id) each.selfSignupEnabled = false;
  expect(await isOffered()).toBe(true);
  // A paid plan can't be bought without a payment gateway.
  const [pier] = server.data.organizations;
  const { stripeConnectionStatus, paypalConnectionStatus } = pier!;
  Object.assign(pier!, { stripeConnectionStatus: undefined, paypalConnectionStatus: undefined });
  expect(await isOffered()).toBe(false);
  Object.assign(pier!, { stripeConnectionStatus, paypalConnectionStatus });
  await anna('DELETE', `/plans/v1.0/${id}`);
  expect(await isOffered()).toBe(false);
});
