import { setImmediate as mockPassTurn } from 'node:timers';
import { act } from 'react';

const mockTimer = setTimeout;

/**
 * Answers take their time, as they do everywhere else: a test that counts turns of the event loop, in place of waiting
 * for what it needs, fails at once, and not some day on a busy machine. Whoever fakes the timers decides about time.
 */
jest.mock('@/data/api/fetchInTime', () => {
  const { fetchInTime } = jest.requireActual('@/data/api/fetchInTime');
  const takeTime = async () => {
    for (let turn = 0; turn < 10 && setTimeout === mockTimer; turn += 1) await new Promise(mockPassTurn);
  };
  return { fetchInTime: (...request: unknown[]) => fetchInTime(...request).finally(takeTime) };
});

/** Waits until the app has taken every answer that it was given: until nothing is left that it goes on with at once. */
export async function answersTaken() {
  do await act(() => new Promise<void>((resolve) => mockPassTurn(resolve)));
  while (process.getActiveResourcesInfo().includes('Immediate'));
}

// None comes into the next test.
afterEach(answersTaken);
