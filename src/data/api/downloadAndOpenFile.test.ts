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

test('a title with slashes stays one file name', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('PDF'));
  await download();
  expect(openFile).toHaveBeenCalledWith(expect.objectContaining({ name: '20247-en.pdf' }));
  expect(showAlert).not.toHaveBeenCalled();
  expect(setIsLoading.mock.calls).toEqual([[true], [false]]);
});

test.each([
  ['refused', () => Promise.resolve(new Response('Not yours', { status: 403 }))],
  ['lost', () => Promise.reject(new TypeError('Network request failed'))],
  ['cut off', () => Promise.resolve(new Response('PD', { headers: { 'Content-Length': '3' } }))],
])('a download that is %s opens nothing', async (_, answer) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  await download();
  expect(openFile).not.toHaveBeenCalled();
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ text: 'Something went wrong. Try again.' }));
  expect(setIsLoading).toHaveBeenLastCalledWith(false);
});

test('a file that nothing on the device opens is named as the cause', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('PDF'));
  jest.mocked(openFile).mockRejectedValueOnce(new Error('No app for it'));
  await download();
  expect(showAlert).toHaveBeenCalledWith({ text: 'The file type is not supported by the system.' });
});
