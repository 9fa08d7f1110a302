/** @jest-environment node */
import { startTestServer } from '../../testClient';

test('a company gets a plan, changes it and gives it back', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-03-10T12:00:00Z'));
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const assign = (terms: object) => anna('POST', '/companies/v1.1/tidewater/plan/assign', terms);

  expect((await assign({ planRef: 'plan-team', planDateEnd: '2026-03-01T00:00:00Z' })).body.type).toBe(
    'EXCEPTION_PLAN_ASSIGN_DATE_END_INVALID',
  );

  // The 31st of January, midnight in Berlin; the clocks change on the 29th of March.
  const terms = {
    planRef: 'plan-team',
    planPrice: 500,
    planAddons: [{ id: 'parking', title: 'Parking', amount: 80 }],
    planCreditsAmount: 40,
    planDateStart: '2026-01-30T23:00:00.000Z',
  };
  expect((await assign(terms)).body.company).toMatchObject({
    planTitle: 'Team',
    planPeriod: 'MONTH',
    planCredits: 40,
    planWithAddonsPrice: 580,
    planIntervalDateStart: '2026-02-27T23:00:00.000Z',
    planIntervalDateEnd: '2026-03-30T22:00:00.000Z',
    planNextIntervalDateStart: '2026-03-30T22:00:00.000Z',
  });
  expect((await assign(terms)).body.type).toBe('EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED');

  const company = { ...terms, planPrice: 400, planDateEnd: '2026-03-20T00:00:00.000Z' };
  const changed = (await anna('PUT', '/companies/v1.2/tidewater/plan', { company })).body.company;
  expect(changed).toMatchObject({ planWithAddonsPrice: 480, planCredits: 40 });
  expect(changed).not.toHaveProperty('planNextIntervalDateStart');

  await anna('DELETE', '/companies/v1.0/tidewater/plan');
  const { company: left } = (await anna('GET', '/companies/v1.1/tidewater')).body;
  expect(left).toMatchObject({ planPeriod: null, planDateStart: null });
  expect(left).not.toHaveProperty('planIntervalDateEnd');

  await server.close();
  now.mockRestore();
});
