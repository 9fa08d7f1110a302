import { useIsFocused } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '@/data/store/createStore';
import { useLoadOnFocus } from './useLoadOnFocus';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useIsFocused: jest.fn(() => true),
}));

test('keeps the data and retries when the refetch on focus fails', async () => {
  jest.useFakeTimers();
  const store = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const fetchBalance = jest.fn(async () => undefined);
  const { result, rerender } = renderHook(() => useLoadOnFocus(() => fetchBalance, undefined), { wrapper });
  const focus = async (isFocused: boolean) => {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    await act(async () => rerender(undefined));
  };
  await focus(false);
  expect(fetchBalance).toHaveBeenCalledTimes(1);

  fetchBalance.mockRejectedValueOnce(new TypeError('Network request failed'));
  await focus(true);
  expect(fetchBalance).toHaveBeenCalledTimes(2);
  expect(result.current.isLoading).toBe(false);
  await act(async () => jest.advanceTimersByTime(10_000));
  expect(fetchBalance).toHaveBeenCalledTimes(3);
});
