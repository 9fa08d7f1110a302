import { uploadFile } from '@/platform/files';
import { EXCEPTION_FILE_TOO_LARGE, EXCEPTION_INTERNAL_ERROR } from './exceptions';
import { fetchFileUpload } from './fetchFileUpload';

jest.mock('@/platform/files', () => ({ uploadFile: jest.fn() }));

const file = { name: 'a.jpg', type: 'image/jpeg', uri: 'file:///a.jpg', size: 1 };
const target = { key: 'k', uploadUrl: 'https://storage', uploadUrlFields: {} };
const tooLarge = (limit: string) => `<?xml?>\n<Error>\n<Code>EntityTooLarge</Code>\n${limit}\n</Error>`;

test.each([
  [200, '', { type: EXCEPTION_INTERNAL_ERROR }],
  [403, '<Error><Code>AccessDenied</Code></Error>', { type: EXCEPTION_INTERNAL_ERROR }],
  [400, tooLarge(''), { type: EXCEPTION_FILE_TOO_LARGE, maxSize: undefined }],
  [400, tooLarge('<MaxSizeAllowed>1000</MaxSizeAllowed>'), { type: EXCEPTION_FILE_TOO_LARGE, maxSize: '1000 B' }],
  [400, tooLarge('<MaxSizeAllowed>1536</MaxSizeAllowed>'), { type: EXCEPTION_FILE_TOO_LARGE, maxSize: '1.5 KB' }],
  [400, tooLarge('<MaxSizeAllowed>?</MaxSizeAllowed>'), { type: EXCEPTION_FILE_TOO_LARGE, maxSize: '0 B' }],
])('throws a matching error when the storage responds with %d %j', async (status, text, error) => {
  jest.mocked(uploadFile).mockResolvedValue({ status, text });
  await expect(fetchFileUpload(target, { file })).rejects.toMatchObject({ ...error, message: '' });
});
