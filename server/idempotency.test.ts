/** @jest-environment node */
import { EXCEPTION_INTERNAL_ERROR } from '@/data/api/exceptions';
import { createIdempotencyCache } from './idempotency';
import { RequestError } from './requestError';

const order = { method: 'POST', url: '/orders', body: { quantity: 1 }, headers: { 'idempotency-key': 'k1' } };

/** Sends all requests at the same time. `number` in a response counts how often a request was handled. */
async function send(requests: [changes: object, userRef?: string][], failures = 0) {
  const undone = new Set<unknown>();
  const answerOnce = createIdempotencyCache((answer) => undone.has(answer));
  let count = 0;
  const act = async () => {
    const number = ++count;
    await new Promise(setImmediate);
    if (number <= failures) throw new RequestError(EXCEPTION_INTERNAL_ERROR, 'Not now.');
    return { number };
  };
  const answers = requests.map(([changes, userRef = 'ben']) =>
    answerOnce({ ...order, ...changes } as never, userRef, act).catch(({ status }) => status),
  );
  return { answers: await Promise.all(answers), again: () => answerOnce(order as never, 'ben', act), undone };
}

test.each<[string, [object, string?][], unknown[]]>([
  ['returns the pending response if the key is the same', [[{}], [{}]], [{ number: 1 }, { number: 1 }]],
  [
    'handles a request with another key',
    [[{}], [{ headers: { 'idempotency-key': 'k2' } }]],
    [{ number: 1 }, { number: 2 }],
  ],
  ['handles each request without a key', [[{ headers: {} }], [{ headers: {} }]], [{ number: 1 }, { number: 2 }]],
  ['handles a request with the key of another user', [[{}], [{}, 'eve']], [{ number: 1 }, { number: 2 }]],
  ['rejects a different request with the same key', [[{}], [{ body: { quantity: 2 } }]], [{ number: 1 }, 422]],
])('%s', async (_, requests, expected) => {
  expect((await send(requests)).answers).toEqual(expected);
});

test('handles a repeated request if the first one has failed', async () => {
  const { answers, again } = await send([[{}]], 1);
  expect(answers).toEqual([400]);
  expect(await again()).toEqual({ number: 2 });
  expect(await again()).toEqual({ number: 2 });
});

test('keeps a stored response when another user sends requests about its record', async () => {
  const answerOnce = createIdempotencyCache(() => false);
  const act = jest.fn(() => ({ order: { id: '7' } }));
  await answerOnce(order as never, 'ben', act);
  for (const [method, url] of [
    ['DELETE', '/devices/7'],
    ['POST', '/messages/7/delete'],
  ])
    await answerOnce({ method, url, params: { id: '7' }, headers: {} } as never, 'eve', () => undefined);
  await answerOnce(order as never, 'ben', act);
  expect(act).toHaveBeenCalledTimes(1);
});

test('handles a repeated request once more if its result was undone', async () => {
  const { again, answers, undone } = await send([[{}]]);
  undone.add(answers[0]);
  expect(await Promise.all([again(), again()])).toEqual([{ number: 2 }, { number: 2 }]);
});
