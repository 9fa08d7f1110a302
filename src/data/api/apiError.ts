import { EXCEPTION_INTERNAL_ERROR, EXCEPTION_UNAUTHORIZED, EXCEPTION_USER_HAS_NO_PERMISSION } from './exceptions';
import type { ApiResponse } from './fetchApi';
import { SilentError } from './silentError';

/** A refusal of the server: its code in `type`, and whatever else the error's body said under the same names. */
export interface ApiError extends Error {
  type?: string;
  /** The HTTP status of the answer. */
  status?: number;
  [field: string]: unknown;
}

export function getErrorWithFields(body: { message?: string; [field: string]: unknown }): ApiError {
  const { message, ...fields } = body;
  return Object.assign(new Error(message ?? ''), fields);
}

/** The error that a refusal describes. Whoever stands in front of the server may refuse too, without JSON. */
export function getRefusal({ json, status }: Pick<ApiResponse, 'json' | 'status'>): ApiError {
  try {
    return getErrorWithFields({ ...json<object>(), status });
  } catch {
    return getErrorWithFields({ status });
  }
}

/** The server, or a proxy in front of it, has failed, perhaps half way. One that says why it refuses has not. */
export const isBreakdown = ({ status = 0, type = EXCEPTION_INTERNAL_ERROR }: ApiError): boolean =>
  status >= 500 && type === EXCEPTION_INTERNAL_ERROR;

/** The answer got lost, or the server has broken down: nobody knows whether it has done what it was asked. */
export const isAnswerLost = (error: unknown): boolean => {
  const { status, type } = error as ApiError;
  return status === undefined ? !type && !(error instanceof SilentError) : isBreakdown(error as ApiError);
};

/** What was sent has done nothing, also if it was sent before: that, nobody hears whose session has ended. */
export const isFailureKnown = (error: unknown): boolean => {
  const { status, type } = error as ApiError;
  return status === undefined ? Boolean(type) : status !== 401 && !isBreakdown(error as ApiError);
};

/** The server could not be reached: unlike a refusal, that may be over soon. */
export const isUnanswered = (error: ApiError | undefined): boolean => error !== undefined && error.status === undefined;

/** The same may go well later. What the server refuses it will refuse again. */
export const mayPass = (error: ApiError): boolean => error.status === undefined || isBreakdown(error);

/** The server's codes for records that it does not know all say so. */
export const isGone = (error: unknown): boolean => {
  const { status, type = '' } = error as ApiError;
  return status === 404 || /_(NOT_FOUND|IS_MISSING)$/.test(type);
};

/** What a server says that has judged no more than who asks. */
const accessTypes: unknown[] = [EXCEPTION_UNAUTHORIZED, EXCEPTION_USER_HAS_NO_PERMISSION];

/** Nobody is signed in, or they may not know. */
export const isDenied = ({ status = 0, type }: ApiError): boolean =>
  [401, 403].includes(status) || accessTypes.includes(type);

/** The server has judged what it was sent. Servers choose the status as they like: the type says more. */
export const isRefusal = (error: unknown): error is ApiError => {
  const { status, type } = error as ApiError;
  if (status === undefined || isBreakdown(error as ApiError)) return false;
  return type ? !accessTypes.includes(type) : !isDenied(error as ApiError);
};

export function getErrorUnauthorized(): ApiError {
  return getErrorWithFields({ message: 'Unauthorized', type: EXCEPTION_UNAUTHORIZED, status: 401 });
}
