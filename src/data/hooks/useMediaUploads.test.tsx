import { act, renderHook } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { showAlert } from '@/platform/dialogs';
import { postFile } from '@/platform/files';
import { useMediaUploads } from './useMediaUploads';

jest.mock('@/platform/files', () => ({ postFile: jest.fn() }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));

test('a save waits for what is in the list, not for what was taken out of it, and a failure calls it off', async () => {
  const uploads: ((status: number) => void)[] = [];
  jest
    .mocked(postFile)
    .mockImplementation(() => new Promise((resolve) => uploads.push((status) => resolve({ status, text: '' }))));
  const fetchTarget = async ({ type }: { type: string }) => ({ key: type, uploadUrl: '', uploadUrlFields: {} });
  const { result, unmount } = renderHook(() => useMediaUploads({ media: [{ key: 'stored' }], fetchTarget }), {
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
  const getId = (type: string) => result.current.items.find(({ mime }) => mime === type)?.id ?? '';
  const saved = getKeys();
  await answer(3, 204);
  act(() => result.current.remove({ id: getId('c') }));
  expect(await saved).toEqual(['stored', 'b', 'd']);
  await answer(2, 500);
  expect(showAlert).toHaveBeenCalledTimes(1);

  await add('e');
  const closed = expect(getKeys()).rejects.toBeInstanceOf(SilentError);
  unmount();
  await closed;
  await answer(4, 500);
  expect(showAlert).toHaveBeenCalledTimes(1);
});
