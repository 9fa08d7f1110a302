import { isOutcomeUnknown, isRejection, isRetryable } from './apiError';

test.each([
  ['a response with status 400', { status: 400 }, true, false],
  ['a wrong sign-in code', { status: 401, type: 'EXCEPTION_CODE_NOT_VALID' }, true, false],
  ['a wrong sign-in code with status 500', { status: 500, type: 'EXCEPTION_CODE_NOT_VALID' }, true, false],
  ['an expired session', { status: 401, type: 'EXCEPTION_UNAUTHORIZED' }, false, false],
  ['a missing permission', { status: 403, type: 'EXCEPTION_USER_HAS_NO_PERMISSION' }, false, false],
  ['a response with status 403 and no type', { status: 403 }, false, false],
  ['a server error', { status: 500, type: 'EXCEPTION_INTERNAL_ERROR' }, false, true],
  ['a proxy timeout', { status: 504 }, false, true],
  ['a network error', new TypeError('Network request failed'), false, true],
])('classifies %s as rejected, lost or neither', (_, error, isRefused, isLost) => {
  expect([isRejection(error), isOutcomeUnknown(error), isRetryable(error as never)]).toEqual([
    isRefused,
    isLost,
    isLost,
  ]);
});
