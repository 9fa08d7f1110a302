import { EXCEPTION_INTERNAL_ERROR, EXCEPTION_UNAUTHORIZED, EXCEPTION_USER_HAS_NO_PERMISSION } from './exceptions';
import type { ApiResponse } from './fetchApi';
import { SilentError } from './silentError';

/**
 * An error response, with all fields of its body. `type` is a code from `exceptions.ts`. The app also throws such
 * errors itself.
 */
export interface ApiError extends Error {
  type?: string;
  /** HTTP status. Undefined if there was no response. */
  status?: number;
  [field: string]: unknown;
}

export function getErrorWithFields(body: { message?: string; [field: string]: unknown }): ApiError {
  const { message, ...fields } = body;
  return Object.assign(new Error(message ?? ''), fields);
}

/** Creates the error for an error response. If a proxy responds without JSON, the error only has a `status`. */
export function createErrorFromResponse({ json, status }: Pick<ApiResponse, 'json' | 'status'>): ApiError {
  try {
    return getErrorWithFields({ ...json<object>(), status });
  } catch {
    return getErrorWithFields({ status });
  }
}

/**
 * Whether the server or a proxy has failed. Some servers also reject invalid requests with a 5xx status, but with a
 * `type` that says why.
 */
export const isServerFailure = ({ status = 0, type = EXCEPTION_INTERNAL_ERROR }: ApiError): boolean =>
  status >= 500 && type === EXCEPTION_INTERNAL_ERROR;

/** Whether the outcome of a request is unknown: there was no response, or the server failed while processing it. */
export const isOutcomeUnknown = (error: unknown): boolean => {
  const { status, type } = error as ApiError;
  return status === undefined ? !type && !(error instanceof SilentError) : isServerFailure(error as ApiError);
};

/** Whether the request and its earlier attempts certainly had no effect. A 401 says nothing about earlier attempts. */
export const hasCertainlyFailed = (error: unknown): boolean => {
  const { status, type } = error as ApiError;
  return status === undefined ? Boolean(type) : status !== 401 && !isServerFailure(error as ApiError);
};

/** Whether there was no response. Unlike `isOutcomeUnknown`, false if the server responded with a 5xx status. */
export const hasNoResponse = (error: ApiError | undefined): boolean =>
  error !== undefined && error.status === undefined;

/** Whether a retry may succeed: the server was unreachable or has failed, but has not rejected the request. */
export const isRetryable = (error: ApiError): boolean => error.status === undefined || isServerFailure(error);

/** Whether the request failed because the record doesn't exist, or no longer does. */
export const isNotFoundError = (error: unknown): boolean => {
  const { status, type = '' } = error as ApiError;
  return status === 404 || /_(NOT_FOUND|IS_MISSING)$/.test(type);
};

/** Errors about the user's session or permissions, not about the content of the request. */
const accessErrorTypes: unknown[] = [EXCEPTION_UNAUTHORIZED, EXCEPTION_USER_HAS_NO_PERMISSION];

/** Whether the request failed because the user isn't signed in or lacks permission. */
export const isAccessError = ({ status = 0, type }: ApiError): boolean =>
  [401, 403].includes(status) || accessErrorTypes.includes(type);

/**
 * Whether the server has rejected the content of the request, such as a wrong sign-in code. The status differs between
 * servers, so `type` takes precedence.
 */
export const isInputRejected = (error: unknown): error is ApiError => {
  const { status, type } = error as ApiError;
  if (status === undefined || isServerFailure(error as ApiError)) return false;
  return type ? !accessErrorTypes.includes(type) : !isAccessError(error as ApiError);
};

export function getErrorUnauthorized(): ApiError {
  return getErrorWithFields({ message: 'Unauthorized', type: EXCEPTION_UNAUTHORIZED, status: 401 });
}
