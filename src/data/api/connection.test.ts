import { subscribeToConnectionReturn, watchConnection } from './connection';

const answer = () => watchConnection(Promise.resolve('answer'));
const lose = () => expect(watchConnection(Promise.reject(new TypeError('Network request failed')))).rejects.toThrow();

test('whoever waits hears once that the server answers again, and is not asked after without end', async () => {
  jest.useFakeTimers();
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
  await jest.advanceTimersByTimeAsync(5000 + 10_000 + 20_000);
  expect(looks).toHaveBeenCalledTimes(3);
  expect(onReturn).not.toHaveBeenCalled();
  looks.mockImplementation(async () => new Response('{}'));
  await jest.advanceTimersByTimeAsync(600_000);
  expect([looks.mock.calls.length, onReturn.mock.calls.length]).toEqual([4, 1]);

  // Any other request tells it, too.
  await lose();
  await answer();
  await answer();
  expect(onReturn).toHaveBeenCalledTimes(2);
  stop();
  await lose();
  await answer();
  expect(onReturn).toHaveBeenCalledTimes(2);

  // Another request was answered before the one that failed could wait.
  subscribeToConnectionReturn(onReturn, true);
  await jest.advanceTimersByTimeAsync(120_000);
  expect(onReturn).toHaveBeenCalledTimes(3);

  // One request fails whenever it is tried again, and others are answered meanwhile.
  onReturn.mockImplementation(() => lose().then(answer));
  await lose();
  await answer();
  await jest.advanceTimersByTimeAsync(600_000);
  expect(onReturn.mock.calls.length).toBeGreaterThan(8);
  expect(onReturn.mock.calls.length).toBeLessThan(20);
});
