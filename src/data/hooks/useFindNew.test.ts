import { renderHook } from '@testing-library/react-native';
import { useFindNew } from './useFindNew';

test('finds what is new, once, and nothing where it is not known what was there', async () => {
  const records = [{ id: 'earlier' }];
  const fetchLatest = jest.fn(async () => [...records]);
  const { result } = renderHook(() => useFindNew(fetchLatest));
  const find = () => result.current.find(() => true);

  fetchLatest.mockRejectedValueOnce(new TypeError('Network request failed'));
  await result.current.remember();
  expect(await find()).toBeUndefined();
  await result.current.remember();
  expect(await find()).toBeUndefined();
  records.unshift({ id: 'new' });
  expect(await find()).toEqual({ id: 'new' });
  expect(await find()).toBeUndefined();
});
