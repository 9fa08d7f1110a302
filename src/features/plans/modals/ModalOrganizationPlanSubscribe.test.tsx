import { act, screen } from '@testing-library/react-native';
import type { User } from '@/data/records/user';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationPlanSubscribe from './ModalOrganizationPlanSubscribe';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/data/selectors/network', () => ({ useSelectorNetworkPaymentUrl: () => 'https://pay.example' }));

const organization = { id: 'pier', currencyCode: 'EUR', timezoneId: 'Europe/Berlin' };

test('whoever signs in on the open screen buys under their own name, not that of the person before', async () => {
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
