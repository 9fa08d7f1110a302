import { act, renderHook } from '@testing-library/react-native';
import { detectConnectionLoss } from '@/data/api/connection';
import { HOUR } from '@/data/dates/durations';
import { useImageRetry } from './useImageRetry';

test('retries a failed image three times, and then only when the device reconnects', async () => {
  jest.useFakeTimers();
  const { result } = renderHook(useImageRetry);
  for (const attempt of [1, 2, 3, 3]) {
    act(() => result.current.onError());
    await act(() => jest.advanceTimersByTimeAsync(HOUR));
    expect(result.current.attempt).toBe(attempt);
  }
  await act(() => detectConnectionLoss('/rooms', Promise.reject(new Error())).catch(() => undefined));
  expect(result.current.attempt).toBe(3);
  await act(() => detectConnectionLoss('/rooms', Promise.resolve()));
  expect(result.current.attempt).toBe(4);
});
