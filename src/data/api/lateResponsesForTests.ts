import { setImmediate as mockPassTurn } from 'node:timers';
import { act } from 'react';

const mockOriginalSetTimeout = setTimeout;

/**
 * Delays each response by several turns of the event loop, so that tests fail reliably if they count turns instead of
 * waiting for a result. Fake timers turn this off.
 */
jest.mock('@/data/api/fetchWithTimeout', () => {
  const { fetchWithTimeout } = jest.requireActual('@/data/api/fetchWithTimeout');
  const delayResponse = async () => {
    for (let turn = 0; turn < 10 && setTimeout === mockOriginalSetTimeout; turn += 1) await new Promise(mockPassTurn);
  };
  return { fetchWithTimeout: (...request: unknown[]) => fetchWithTimeout(...request).finally(delayResponse) };
});

/** Waits until the app has processed all responses: until no `setImmediate` callback is pending. */
export async function waitForResponses() {
  do await act(() => new Promise<void>((resolve) => mockPassTurn(resolve)));
  while (process.getActiveResourcesInfo().includes('Immediate'));
}

// Keeps responses from reaching the next test.
afterEach(waitForResponses);
