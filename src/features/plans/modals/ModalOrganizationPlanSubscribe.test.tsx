import { act, screen } from '@testing-library/react-native';
import { setDeviceTimezoneId } from '@/data/dates/timeZones';
import { tap } from '@/data/hooks/tapForTests';
import type { User } from '@/data/records/user';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationPlanSubscribe from './ModalOrganizationPlanSubscribe';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/data/selectors/network', () => ({ useSelectorNetworkPaymentUrl: () => 'https://pay.example' }));

const organization = { id: 'pier', currencyCode: 'EUR', timezoneId: 'Europe/Berlin' };

test("shows the new user's data when another user signs in while the checkout is open", async () => {
  jest
    .spyOn(global, 'fetch')
    .mockImplementation(
      async () => new Response(JSON.stringify({ paymentMethods: [], price: { currencyCode: 'EUR' } })),
    );
  const mira = { id: 'u1', name: 'Mira' };
  const parameters = {
    organization,
    plan: { id: 'flex', title: 'Flex', period: 'MONTH' },
    userLoggedIn: mira,
    membership: { id: 3, billingAddress: 'Pier 7' },
  };
  const store = openDialogForTests(ModalOrganizationPlanSubscribe, parameters, { place: { organization }, user: mira });
  const signIn = (user: User) => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: user.id, user } }));
  expect(await screen.findByDisplayValue('Mira')).toBeTruthy();
  expect(screen.getByDisplayValue('Pier 7')).toBeTruthy();

  act(() => void store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));
  await act(async () => void signIn({ id: 'u2', name: 'Noor' }));
  expect(screen.getByDisplayValue('Noor')).toBeTruthy();
  expect(screen.queryByDisplayValue('Pier 7')).toBeNull();
});

test('requests the price and the purchase with the same start time if the plan starts immediately', async () => {
  const starts: unknown[] = [];
  jest.spyOn(global, 'fetch').mockImplementation(async (address, { body } = {}) => {
    const url = new URL(String(address), 'https://work.example');
    const startDate = body ? JSON.parse(String(body)).startDate : url.searchParams.get('startDate');
    if (startDate) starts.push(startDate);
    const price = { currencyCode: 'EUR', moneyGrossAmount: 120 };
    const paymentMethods = [{ type: 'PAYMENT_TYPE_CHARGE_CARD', id: 'card-1', label: 'Visa' }];
    return new Response(JSON.stringify({ paymentMethods, price, plan, userRef: 'u1', user: { id: 'u1' } }));
  });
  const plan = { id: 'flex', title: 'Flex', period: 'MONTH', price: 120 };
  const user = { id: 'u1', name: 'Mira' };
  openDialogForTests(
    ModalOrganizationPlanSubscribe,
    { organization, plan, userLoggedIn: user },
    { place: { organization }, user },
  );
  await screen.findByRole('button', { name: /^Subscribe for/ });
  // Let some time pass, as if the user was reading.
  await new Promise((resolve) => setTimeout(resolve, 5));
  await tap(/^Subscribe for/);
  expect(starts.length).toBeGreaterThanOrEqual(3);
  expect(new Set(starts).size).toBe(1);
});

test('says that a plan starts immediately when it is another day on the device than at the location', async () => {
  setDeviceTimezoneId('Pacific/Honolulu');
  jest.spyOn(global, 'fetch').mockImplementation(async () => new Response(JSON.stringify({ paymentMethods: [] })));
  const plan = { id: 'flex', title: 'Flex', period: 'MONTH', price: 120 };
  const user = { id: 'u1', name: 'Mira' };
  openDialogForTests(
    ModalOrganizationPlanSubscribe,
    { organization, plan, userLoggedIn: user },
    { place: { organization }, user },
  );
  expect(await screen.findByText(/Your subscription will start immediately/)).toBeTruthy();
  setDeviceTimezoneId(undefined);
});
