import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import { createStore } from '@/data/store/createStore';
import { fetchAccountLogout } from './fetchAccountLogout';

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
