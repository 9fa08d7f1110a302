import { act, fireEvent, screen } from '@testing-library/react-native';
import { tap } from '@/data/hooks/tapForTests';
import type { User } from '@/data/records/user';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalAccountEdit from './ModalAccountEdit';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const mira = { id: 'u1', name: 'Mira', phoneNumber: '+494055520274' };

async function open() {
  const store = openDialogForTests(ModalAccountEdit, { userLoggedIn: mira }, { user: mira });
  const signIn = (user: User) => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: user.id, user } }));
  expect(await screen.findByDisplayValue('Mira')).toBeTruthy();
  return { store, signIn };
}

test("shows the new user's profile when another user signs in while the screen is open", async () => {
  const { store, signIn } = await open();
  act(() => void store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));
  expect(screen.getByText('Log In Required')).toBeTruthy();
  act(() => void signIn({ id: 'u2', name: 'Noor' }));
  expect(screen.getByDisplayValue('Noor')).toBeTruthy();
  expect(screen.queryByDisplayValue(mira.phoneNumber)).toBeNull();
});

test('keeps changes that were made on another device since the screen was opened', async () => {
  const kept = { ...mira, phoneNumber: '+494055520275', emailVisibilityType: 'admins', photoKey: 'new' };
  const fetchMock = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify({ userRef: mira.id, user: kept })));
  await open();
  fireEvent.changeText(screen.getByDisplayValue('Mira'), 'Mirabel');
  await tap('Save');
  expect(JSON.parse(String(fetchMock.mock.lastCall?.[1]?.body)).user).toEqual({ ...kept, name: 'Mirabel' });
});
