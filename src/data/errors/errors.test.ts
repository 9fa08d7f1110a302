import { createIntl } from 'react-intl';
import { getErrorWithFields } from '@/data/api/apiError';
import * as codes from '@/data/api/exceptions';
import { getAlertErrorOptions, getErrorMessage, getLoadErrorText } from './errors';

const intl = createIntl({ locale: 'en' });
const general = 'Something went wrong. Try again.';

test.each([
  [undefined, general],
  [new TypeError('Network request failed'), general],
  [{ type: 'constructor' }, general],
  [{ type: codes.EXCEPTION_BILL_NOT_FOUND }, general],
  [{ type: 'EXCEPTION_PROPERTY_NOT_FOUND' }, 'Failed to book for this room.'],
  [{ type: 'EXCEPTION_ROOM_NOT_FOUND' }, general],
  [{ type: codes.EXCEPTION_INVALID_PARAMS, status: 404 }, 'This no longer exists.'],
  [{ type: codes.EXCEPTION_BOOKING_CONFLICT, message: 'SQL' }, 'Another booking already exists at the same time.'],
  [{ type: codes.EXCEPTION_INVALID_SECRET_KEY }, 'The Secret Key is not valid.'],
  [{ type: codes.EXCEPTION_FILE_TOO_LARGE, maxSize: '10 MB' }, 'The file is too large. The maximum size is 10 MB.'],
  [{ type: codes.EXCEPTION_FILE_TOO_LARGE, maxSize: '' }, 'The file is too large.'],
  [{ type: codes.EXCEPTION_PAYMENT_FAILED, message: 'Card declined' }, 'Card declined'],
  [{ type: codes.EXCEPTION_PAYMENT_FAILED, message: '' }, general],
  [{ type: codes.EXCEPTION_KISI_UNAUTHORIZED }, 'Authorization failed.'],
])('returns the message for the error %j', (error, text) => {
  expect(getErrorMessage(error, intl)).toBe(text);
  expect(getAlertErrorOptions(error, intl)).toEqual({ title: 'Error', text });
});

test('blames the internet connection only if there was no response', () => {
  const text = 'Check the internet.';
  expect(getLoadErrorText(getErrorWithFields({}), intl, text)).toBe(text);
  expect(getLoadErrorText(getErrorWithFields({ status: 500 }), intl, text)).toBe(general);
});
