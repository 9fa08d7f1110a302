import { EXCEPTION_UNAUTHORIZED } from './exceptions';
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

/** The answer got lost, or the server has broken down: nobody knows whether it has done what it was asked. */
export const isAnswerLost = (error: unknown): boolean => {
  const { status, type } = error as ApiError;
  return status === undefined ? !type && !(error instanceof SilentError) : status >= 500;
};

/** The server could not be reached: unlike a refusal, that may be over soon. */
export const isUnanswered = (error: ApiError | undefined): boolean => error !== undefined && error.status === undefined;

/** The same may go well later. What the server refuses it will refuse again. */
export const mayPass = (error: ApiError): boolean => error.status === undefined || error.status >= 500;

export function getErrorUnauthorized(): ApiError {
  return getErrorWithFields({ message: 'Unauthorized', type: EXCEPTION_UNAUTHORIZED, status: 401 });
}
