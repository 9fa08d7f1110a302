import type { Data } from '../server/data/data';
import { type PersistentState, storeCookies } from './PersistentState';

/** Signs in a user of the sample data before the app starts, with the code that the mock server has sent by email. */
export async function signIn(
  email: string,
  memory: PersistentState,
  { address, data }: { address: string; data: Data },
) {
  const post = (path: string, body: object) =>
    fetch(`${address}/api/auth/v1.0/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
  await post('code', { email });
  const response = await post('signin', { email, code: data.mails.find(({ code, to }) => to === email && code)?.code });
  if (!response.ok) throw new Error(`The sample data has no user ${email}.`);
  storeCookies(memory, response);
}
