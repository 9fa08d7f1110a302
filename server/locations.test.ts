/** @jest-environment node */
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { createLocalDateGetter } from './data/sampleDates';
import { startTestServer } from './testClient';

const at = createLocalDateGetter('Europe/London');

test("changes at one location don't affect records of other locations", async () => {
  const { data, signIn } = await startTestServer();
  const [anna, ben, felix, newcomer] = await Promise.all(
    ['anna', 'ben', 'felix', 'lea'].map((name) => signIn(`${name}@example.com`)),
  );
  const here = 'old-town-studios';
  const [{ stripeConnectionStatus } = {}, oldTown] = data.organizations;
  Object.assign(oldTown ?? {}, { stripeConnectionStatus });
  const buyPlan = (plan: string) =>
    felix!('POST', `/plans/v1.0/${plan}/purchase`, {
      paymentType: 'PAYMENT_TYPE_STRIPE',
      startDate: at(1),
      membership: {},
    });
  const visit = { visitorName: 'Nora', visitorEmail: 'nora@example.org', date: at(1) };
  for (const organizationRef of ['harbor-pier', here])
    await ben!('POST', '/visits/v1.0', { visit: { ...visit, organizationRef } });
  expect((await buyPlan('plan-flex')).status).toBe(200);
  const { paymentMethods } = (await ben!('GET', '/rooms/v1.0/room-6/payment_methods')).body;
  expect(paymentMethods.map(({ id, type }: PaymentMethodOption) => id ?? type)).toContain('PAYMENT_TYPE_STRIPE');
  expect(paymentMethods.flatMap(({ id }: PaymentMethodOption) => id ?? [])).toEqual([]);

  const lea = data.accounts.find(({ email }) => email === 'lea@example.com')?.userRef;
  const readElsewhere = () => {
    const records = Object.values(data).flatMap((list: unknown) => (Array.isArray(list) ? list : []));
    const isElsewhere = ({ organizationRef = here, userRef }: (typeof records)[number]) =>
      organizationRef !== here || userRef === 'user-mei';
    return JSON.parse(JSON.stringify(records.filter(isElsewhere)));
  };
  const before = readElsewhere();

  const user = { email: 'oskar@example.com' };
  for (const response of [
    await anna!('PUT', `/support/v1.0/managers?organizationRef=${here}`, { memberships: [] }),
    await anna!('POST', '/memberships/v1.3', { membership: { organizationRef: here }, user }),
    await buyPlan('plan-studio'),
    await ben!('POST', '/room_bookings/v1.0', {
      roomBooking: {
        roomRef: 'room-6',
        dateStart: at(12, 12),
        dateEnd: at(12, 13),
        paymentType: 'PAYMENT_TYPE_CREDITS_PERSONAL',
      },
    }),
    await newcomer!('DELETE', `/users/v1.1/${lea}`),
    await anna!('POST', '/memberships/v1.2/4/delete'),
  ])
    expect([response.status, response.body.type]).toEqual([200, undefined]);
  expect(readElsewhere()).toEqual(before);
});
