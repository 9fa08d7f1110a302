import { createStore } from '@/data/store/createStore';
import { verifyEmail } from './verifyEmail';

test.each([
  ['succeeds if the code is rejected, but the account already has the new address', 'new@example.com', true],
  ['fails if the code is rejected and the account still has the old address', 'old@example.com', false],
])('changing the email address %s', async (_, email, isRight) => {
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
