import { detectConnectionLoss, scheduleRetry, subscribeToReconnect } from './connection';

const response = (path = '/rooms') => detectConnectionLoss(path, Promise.resolve('answer'));
const lose = (path = '/rooms') =>
  expect(detectConnectionLoss(path, Promise.reject(new TypeError('Network request failed')))).rejects.toThrow();

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('polls an unreachable server while there are listeners, and calls them once on reconnect', async () => {
  const looks = jest.fn<Promise<Response>, []>(async () => {
    throw new TypeError('Network request failed');
  });
  global.fetch = looks;
  const onReturn = jest.fn();

  // Without listeners, the server is not polled.
  await lose();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(looks).not.toHaveBeenCalled();

  const stop = subscribeToReconnect(onReturn);
  await jest.advanceTimersByTimeAsync(5000 + 10_000);
  // The login page of a captive portal doesn't count as a response.
  looks.mockImplementation(async () => new Response('<!doctype html>'));
  await jest.advanceTimersByTimeAsync(20_000);
  expect(looks).toHaveBeenCalledTimes(3);
  expect(onReturn).not.toHaveBeenCalled();
  looks.mockImplementation(async () => new Response('{}'));
  await jest.advanceTimersByTimeAsync(600_000);
  expect([looks.mock.calls.length, onReturn.mock.calls.length]).toEqual([4, 1]);

  // Any successful request counts as a reconnect, too.
  await response();
  await lose();
  await response();
  await response();
  expect(onReturn).toHaveBeenCalledTimes(2);
  stop();
  await lose();
  await response();
  expect(onReturn).toHaveBeenCalledTimes(2);
});

test('ignores repeated failures of one path when other requests succeed', async () => {
  const onReturn = jest.fn();
  const stop = subscribeToReconnect(onReturn);
  for (let attempt = 0; attempt < 5; attempt += 1) {
    await lose('/reports');
    await response();
  }
  expect(onReturn).toHaveBeenCalledTimes(1);
  await lose();
  await response();
  expect(onReturn).toHaveBeenCalledTimes(2);
  stop();
});

test('retries after the pause, or on reconnect when the connection is lost', async () => {
  global.fetch = jest.fn(async () => Promise.reject(new TypeError('Network request failed')));
  const ask = jest.fn();
  let stop = scheduleRetry(ask, 30_000);
  await jest.advanceTimersByTimeAsync(29_000);
  expect(ask).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(ask).toHaveBeenCalledTimes(1);
  stop();

  await lose();
  stop = scheduleRetry(ask, 30_000);
  await jest.advanceTimersByTimeAsync(600_000);
  expect(ask).toHaveBeenCalledTimes(1);
  await response();
  expect(ask).toHaveBeenCalledTimes(2);
  stop();
});
