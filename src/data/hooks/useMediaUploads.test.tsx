import { act, renderHook } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { showAlert, showConfirmation } from '@/platform/dialogs';
import { uploadFile } from '@/platform/files';
import { useMediaUploads } from './useMediaUploads';

jest.mock('@/platform/files', () => ({ uploadFile: jest.fn() }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn(), showConfirmation: jest.fn() }));

test('saving waits for all uploads, and fails if one fails, or asks whether to retry if the form has closed', async () => {
  const uploads: ((status: number) => void)[] = [];
  jest
    .mocked(uploadFile)
    .mockImplementation(
      () =>
        new Promise((resolve) =>
          uploads.push((status) => resolve({ status, text: status === 400 ? '<Code>EntityTooLarge</Code>' : '' })),
        ),
    );
  let targetCount = 0;
  const fetchTarget = async ({ type }: { type: string }) => ({
    key: type,
    uploadUrl: '',
    uploadUrlFields: {},
    url: `${type}${targetCount++}`,
  });
  const { result, unmount } = renderHook(() => useMediaUploads({ media: [{ key: 'stored' }], fetchTarget }), {
    wrapper: ({ children }) => <IntlProvider locale="en">{children}</IntlProvider>,
  });
  const onUrlChange = jest.fn();
  const add = (type: string) =>
    act(async () =>
      result.current.add({ width: 1, height: 1, file: { name: type, type, uri: type, size: 1 } }, onUrlChange),
    );
  const response = (upload: number, status: number) => act(async () => uploads[upload]?.(status));
  const getKeys = async () => (await result.current.getMedia()).map(({ key }) => key);

  await add('a');
  await add('b');
  const refused = expect(getKeys()).rejects.toBeInstanceOf(SilentError);
  await response(0, 500);
  await response(1, 500);
  await refused;
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(result.current.isFinished).toBe(false);

  const getId = (type: string) => result.current.items.find(({ mime }) => mime === type)?.id ?? '';
  await act(async () => {
    result.current.retry({ id: getId('b') });
    result.current.retry({ id: getId('b') });
  });
  expect(uploads).toHaveLength(3);
  await response(2, 204);
  let saved: Promise<string[]> | undefined;
  await act(async () => {
    saved = getKeys();
  });
  await response(3, 204);
  expect(await saved).toEqual(['stored', 'a', 'b']);
  expect(onUrlChange.mock.calls.slice(2)).toEqual([
    ['b2', 'b1'],
    ['a3', 'a0'],
  ]);

  await add('c');
  await add('d');
  saved = getKeys();
  await response(5, 204);
  act(() => result.current.remove({ id: getId('c') }));
  expect(await saved).toEqual(['stored', 'a', 'b', 'd']);
  await response(4, 500);
  expect(showAlert).toHaveBeenCalledTimes(1);

  await add('too large');
  await response(6, 400);
  expect(showAlert).toHaveBeenCalledTimes(2);
  expect(result.current.isFinished).toBe(true);
  expect(onUrlChange).toHaveBeenLastCalledWith(undefined, 'too large6');

  await add('e');
  await add('f');
  saved = getKeys();
  unmount();
  jest.mocked(showConfirmation).mockResolvedValueOnce(true);
  // The upload URL has expired.
  await response(7, 403);
  await response(8, 204);
  await response(9, 204);
  expect(await saved).toEqual(['stored', 'a', 'b', 'd', 'e', 'f']);
  expect(showAlert).toHaveBeenCalledTimes(2);
});
