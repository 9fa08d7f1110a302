import { createIntl } from 'react-intl';
import { showAlert } from '@/platform/dialogs';
import { openFile } from '@/platform/files';
import { downloadAndOpenFile } from './downloadAndOpenFile';

jest.mock('@/platform/files', () => ({ openFile: jest.fn(async () => undefined) }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));

const setIsLoading = jest.fn();
const download = () =>
  downloadAndOpenFile({
    url: 'https://x.org/invoice.pdf',
    filename: '../2024/\n7-en.pdf',
    intl: createIntl({ locale: 'en' }),
    setIsLoading,
  });

beforeEach(() => jest.clearAllMocks());

test('removes slashes from the file name', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('PDF'));
  await download();
  expect(openFile).toHaveBeenCalledWith(expect.objectContaining({ name: '20247-en.pdf' }));
  expect(showAlert).not.toHaveBeenCalled();
  expect(setIsLoading.mock.calls).toEqual([[true], [false]]);
});

test.each([
  ['the server rejects the request', () => Promise.resolve(new Response('Not yours', { status: 403 }))],
  ['the connection is lost', () => Promise.reject(new TypeError('Network request failed'))],
  ['the file is incomplete', () => Promise.resolve(new Response('PD', { headers: { 'Content-Length': '3' } }))],
])('shows an error instead of opening the file when %s', async (_, response) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(response);
  await download();
  expect(openFile).not.toHaveBeenCalled();
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ text: 'Something went wrong. Try again.' }));
  expect(setIsLoading).toHaveBeenLastCalledWith(false);
});

test('shows that the file type is not supported when no app can open the file', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('PDF'));
  jest.mocked(openFile).mockRejectedValueOnce(new Error('No app for it'));
  await download();
  expect(showAlert).toHaveBeenCalledWith({ text: 'The file type is not supported by the system.' });
});
