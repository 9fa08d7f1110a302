import { act, renderHook } from '@testing-library/react-native';
import { DAY, MINUTE } from '@/data/dates/durations';
import { mockAppState, setAppState } from '@/platform/appState/forTests';
import { useNow } from './useClock';

test('updates the time every minute, and immediately when the app resumes after the timers were paused', () => {
  jest.useFakeTimers();
  mockAppState();
  const { result } = renderHook(useNow);
  const start = result.current;
  act(() => jest.advanceTimersByTime(MINUTE));
  expect(result.current).toBe(start + MINUTE);

  jest.setSystemTime(Date.now() + DAY);
  act(() => setAppState('active'));
  expect(result.current).toBe(start + MINUTE + DAY);
  act(() => jest.advanceTimersByTime(MINUTE));
  expect(result.current).toBe(start + 2 * MINUTE + DAY);
});
