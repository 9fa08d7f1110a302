import { createStore } from '@/data/store/createStore';
import { verifyEmail } from './verifyEmail';

test.each([
  ['has moved to it', 'new@example.com', true],
  ['has not', 'old@example.com', false],
])('a code that is refused is right where the account %s', async (_, email, isRight) => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (__, { method } = {}) =>
      method === 'POST'
        ? new Response('{"type":"EXCEPTION_CODE_NOT_VALID"}', { status: 400 })
        : new Response(JSON.stringify({ userRef: 'ben', email })),
    );
  const check = createStore().dispatch(verifyEmail({ code: '123456', email: 'new@example.com' }));
  if (isRight) await check;
  else await expect(check).rejects.toMatchObject({ type: 'EXCEPTION_CODE_NOT_VALID' });
});
