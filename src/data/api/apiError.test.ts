import { isAnswerLost, isRefusal, mayPass } from './apiError';

test.each([
  ['a refusal', { status: 400 }, true, false],
  ['a wrong code, to whoever signs in', { status: 401, type: 'EXCEPTION_CODE_NOT_VALID' }, true, false],
  ['a wrong code, with any status', { status: 500, type: 'EXCEPTION_CODE_NOT_VALID' }, true, false],
  ['the end of a session', { status: 401, type: 'EXCEPTION_UNAUTHORIZED' }, false, false],
  ['a closed door', { status: 403, type: 'EXCEPTION_USER_HAS_NO_PERMISSION' }, false, false],
  ['a closed door without a word', { status: 403 }, false, false],
  ['a breakdown', { status: 500, type: 'EXCEPTION_INTERNAL_ERROR' }, false, true],
  ['a proxy that gave up', { status: 504 }, false, true],
  ['no answer', new TypeError('Network request failed'), false, true],
])('%s', (_, error, isRefused, isLost) => {
  expect([isRefusal(error), isAnswerLost(error), mayPass(error as never)]).toEqual([isRefused, isLost, isLost]);
});
