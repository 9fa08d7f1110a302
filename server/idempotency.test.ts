/** @jest-environment node */
import { EXCEPTION_INTERNAL_ERROR } from '@/data/api/exceptions';
import { createIdempotencyCache } from './idempotency';
import { RequestError } from './requestError';

const order = { method: 'POST', url: '/orders', body: { quantity: 1 }, headers: { 'idempotency-key': 'k1' } };

/** Sends all requests at the same time. `number` in a response counts how often a request was handled. */
async function send(requests: [changes: object, userRef?: string][], failures = 0) {
  const undone = new Set<unknown>();
  const handleOnce = createIdempotencyCache((answer) => undone.has(answer));
  let count = 0;
  const act = async () => {
    const number = ++count;
    await new Promise(setImmediate);
    if (number <= failures) throw new RequestError(EXCEPTION_INTERNAL_ERROR, 'Not now.');
    return { number };
  };
  const answers = requests.map(([changes, userRef = 'ben']) =>
    handleOnce({ ...order, ...changes } as never, userRef, act).catch(({ status }) => status),
  );
  return { answers: await Promise.all(answers), again: () => handleOnce(order as never, 'ben', act), undone };
}

test('returns the pending response if the key is the same', async () => {
  expect((await send([[{}], [{}]])).answers).toEqual([{ number: 1 }, { number: 1 }]);
});

test.each<[string, [object, string?][]]>([
  ['another key', [[{}], [{ headers: { 'idempotency-key': 'k2' } }]]],
  ['no key', [[{ headers: {} }], [{ headers: {} }]]],
  ['the same key of another user', [[{}], [{}, 'eve']]],
])('executes a second request with %s', async (_, requests) => {
  expect((await send(requests)).answers).toEqual([{ number: 1 }, { number: 2 }]);
});

test('rejects a different request with the same key', async () => {
  expect((await send([[{}], [{ body: { quantity: 2 } }]])).answers).toEqual([{ number: 1 }, 422]);
});

test('executes a repeated request again if the first one has failed', async () => {
  const { answers, again } = await send([[{}]], 1);
  expect(answers).toEqual([400]);
  expect(await again()).toEqual({ number: 2 });
  expect(await again()).toEqual({ number: 2 });
});

test('returns the stored response even after another user has sent requests with the id of its record', async () => {
  const handleOnce = createIdempotencyCache(() => false);
  const act = jest.fn(() => ({ order: { id: '7' } }));
  await handleOnce(order as never, 'ben', act);
  for (const [method, url] of [
    ['DELETE', '/devices/7'],
    ['POST', '/messages/7/delete'],
  ])
    await handleOnce({ method, url, params: { id: '7' }, headers: {} } as never, 'eve', () => undefined);
  await handleOnce(order as never, 'ben', act);
  expect(act).toHaveBeenCalledTimes(1);
});

test('executes a repeated request again when its result no longer exists', async () => {
  const { again, answers, undone } = await send([[{}]]);
  undone.add(answers[0]);
  expect(await Promise.all([again(), again()])).toEqual([{ number: 2 }, { number: 2 }]);
});
