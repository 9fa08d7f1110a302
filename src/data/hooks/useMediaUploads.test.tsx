import { act, renderHook } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { showAlert } from '@/platform/dialogs';
import { postFile } from '@/platform/files';
import { useMediaUploads } from './useMediaUploads';

jest.mock('@/platform/files', () => ({ postFile: jest.fn() }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));

test('a save waits for everything that is still in the list, and only a failure in it calls the save off', async () => {
  const uploads: ((status: number) => void)[] = [];
  jest
    .mocked(postFile)
    .mockImplementation(() => new Promise((resolve) => uploads.push((status) => resolve({ status, text: '' }))));
  const fetchTarget = async ({ type }: { type: string }) => ({ key: type, uploadUrl: '', uploadUrlFields: {} });
  const { result } = renderHook(() => useMediaUploads({ media: [{ key: 'stored' }], fetchTarget }), {
    wrapper: ({ children }) => <IntlProvider locale="en">{children}</IntlProvider>,
  });
  const add = (type: string) =>
    act(async () => result.current.add({ width: 1, height: 1, file: { name: type, type, uri: type, size: 1 } }));
  const answer = (upload: number, status: number) => act(async () => uploads[upload]?.(status));
  const getKeys = async () => (await result.current.getMedia()).map(({ key }) => key);

  await add('a');
  await add('b');
  const refused = expect(getKeys()).rejects.toBeInstanceOf(SilentError);
  await answer(0, 500);
  await answer(1, 204);
  await refused;
  expect(showAlert).toHaveBeenCalledTimes(1);

  await add('c');
  await add('d');
  const saved = getKeys();
  act(() => result.current.remove({ id: result.current.items.find(({ mime }) => mime === 'c')?.id ?? '' }));
  await answer(2, 500);
  await answer(3, 204);
  expect(await saved).toEqual(['stored', 'b', 'd']);
  expect(showAlert).toHaveBeenCalledTimes(1);
});
