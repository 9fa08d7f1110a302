import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import { createStore } from '@/data/store/createStore';
import { fetchAccountLogout } from './fetchAccountLogout';

test('sends a new request after sign-out instead of sharing one that was in flight', async () => {
  const answers: ((response: Response) => void)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const answer = (request: number, text: string) => answers[request]?.(new Response(JSON.stringify(text)));
  const ask = () => fetchJson(get('/organizations/v1.0'));

  ask();
  const signOut = createStore().dispatch(fetchAccountLogout());
  answer(1, '');
  await signOut;
  const asked = ask();
  answer(0, 'for members');
  answer(2, 'for guests');
  expect(await asked).toBe('for guests');
});
