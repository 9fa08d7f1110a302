import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { fetchAccountLogout } from './fetchAccountLogout';
import { logOut } from './logOut';

test('sends a new request after sign-out instead of sharing one that was in flight', async () => {
  const responders: ((response: Response) => void)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise((resolve) => responders.push(resolve)));
  const respond = (request: number, text: string) => responders[request]?.(new Response(JSON.stringify(text)));
  const fetchLocations = () => fetchJson(get('/organizations/v1.0'));

  fetchLocations();
  const signOut = createStore().dispatch(fetchAccountLogout());
  respond(1, '');
  await signOut;
  const response = fetchLocations();
  respond(0, 'for members');
  respond(2, 'for guests');
  expect(await response).toBe('for guests');
});

test.each([
  ['signs the user out if the server has ended the session', 401, undefined],
  ['keeps the user signed in if the server has not', 200, 'u1'],
])('when the response to signing out is lost, %s', async (_, status, userRef) => {
  const settings = { userRef: 'u1' };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    if (String(url).endsWith('/signout')) throw new TypeError('Network request failed');
    return new Response(JSON.stringify(settings), { status });
  });
  const store = createStore();
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: settings }));
  const isSignedOut = await store.dispatch(logOut()).then(
    () => true,
    () => false,
  );
  expect(isSignedOut).toBe(!userRef);
  expect(store.getState().settingsReducers.settings.userRef).toBe(userRef);
});
