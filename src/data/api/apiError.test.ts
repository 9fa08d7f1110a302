import { isInputRejected, isOutcomeUnknown, isRetryable } from './apiError';

test.each([
  ['a response with status 400', 'rejected', { status: 400 }],
  ['a wrong sign-in code', 'rejected', { status: 401, type: 'EXCEPTION_CODE_NOT_VALID' }],
  ['a wrong sign-in code with status 500', 'rejected', { status: 500, type: 'EXCEPTION_CODE_NOT_VALID' }],
  ['an expired session', 'neither rejected nor lost', { status: 401, type: 'EXCEPTION_UNAUTHORIZED' }],
  ['a missing permission', 'neither rejected nor lost', { status: 403, type: 'EXCEPTION_USER_HAS_NO_PERMISSION' }],
  ['a response with status 403 and no type', 'neither rejected nor lost', { status: 403 }],
  ['a server error', 'lost', { status: 500, type: 'EXCEPTION_INTERNAL_ERROR' }],
  ['a proxy timeout', 'lost', { status: 504 }],
  ['a network error', 'lost', new TypeError('Network request failed')],
])('classifies the error "%s" as %s', (_, outcome, error) => {
  const isLost = outcome === 'lost';
  expect([isInputRejected(error), isOutcomeUnknown(error), isRetryable(error as never)]).toEqual([
    outcome === 'rejected',
    isLost,
    isLost,
  ]);
});
