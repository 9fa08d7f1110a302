import { getWelcomeScreenStep, STEP_1_WELCOME, STEP_3_PROFILE, STEP_4_TERMS } from './welcomeSteps';

const date = '2026-01-01T00:00:00Z';

test.each([
  [{ termsConsentDate: date, name: 'Mira' }, STEP_1_WELCOME],
  [{ privacyConsentDate: date, termsConsentDate: date, name: ' ' }, STEP_3_PROFILE],
  [{ privacyConsentDate: date, name: 'Mira' }, STEP_4_TERMS],
])(
  'a user with %j continues with the welcome step %s',
  ({ name, surname, ...consents }: Record<string, string>, step) => {
    expect(getWelcomeScreenStep({ ...consents, user: { id: 'u1', name, surname } })).toBe(step);
  },
);

test('a user with a surname and both consents has completed all welcome steps', () => {
  const user = { id: 'u1', surname: 'Sample' };
  expect(getWelcomeScreenStep({ privacyConsentDate: date, termsConsentDate: date, user })).toBeUndefined();
});
