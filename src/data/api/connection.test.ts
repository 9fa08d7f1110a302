import { subscribeToConnectionReturn, waitToAskAgain, watchConnection } from './connection';

const answer = (path = '/rooms') => watchConnection(path, Promise.resolve('answer'));
const lose = (path = '/rooms') =>
  expect(watchConnection(path, Promise.reject(new TypeError('Network request failed')))).rejects.toThrow();

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('whoever waits hears once that the server answers again, and is not asked after without end', async () => {
  const looks = jest.fn<Promise<Response>, []>(async () => {
    throw new TypeError('Network request failed');
  });
  global.fetch = looks;
  const onReturn = jest.fn();

  // Nobody waits: nothing is asked.
  await lose();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(looks).not.toHaveBeenCalled();

  const stop = subscribeToConnectionReturn(onReturn);
  await jest.advanceTimersByTimeAsync(5000 + 10_000);
  // The Wi-Fi wants a login first.
  looks.mockImplementation(async () => new Response('<!doctype html>'));
  await jest.advanceTimersByTimeAsync(20_000);
  expect(looks).toHaveBeenCalledTimes(3);
  expect(onReturn).not.toHaveBeenCalled();
  looks.mockImplementation(async () => new Response('{}'));
  await jest.advanceTimersByTimeAsync(600_000);
  expect([looks.mock.calls.length, onReturn.mock.calls.length]).toEqual([4, 1]);

  // Any other request tells it, too.
  await answer();
  await lose();
  await answer();
  await answer();
  expect(onReturn).toHaveBeenCalledTimes(2);
  stop();
  await lose();
  await answer();
  expect(onReturn).toHaveBeenCalledTimes(2);
});

test('a request that is never answered, while others are, counts as a lost connection once', async () => {
  const onReturn = jest.fn();
  const stop = subscribeToConnectionReturn(onReturn);
  for (let attempt = 0; attempt < 5; attempt += 1) {
    await lose('/reports');
    await answer();
  }
  expect(onReturn).toHaveBeenCalledTimes(1);
  await lose();
  await answer();
  expect(onReturn).toHaveBeenCalledTimes(2);
  stop();
});

test('what has failed is asked again after its pause, or with the connection', async () => {
  global.fetch = jest.fn(async () => Promise.reject(new TypeError('Network request failed')));
  const ask = jest.fn();
  let stop = waitToAskAgain(ask, 30_000);
  await jest.advanceTimersByTimeAsync(29_000);
  expect(ask).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(ask).toHaveBeenCalledTimes(1);
  stop();

  await lose();
  stop = waitToAskAgain(ask, 30_000);
  await jest.advanceTimersByTimeAsync(600_000);
  expect(ask).toHaveBeenCalledTimes(1);
  await answer();
  expect(ask).toHaveBeenCalledTimes(2);
  stop();
});
