import { EXCEPTION_UNAUTHORIZED } from './exceptions';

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

export function getErrorUnauthorized(): ApiError {
  return getErrorWithFields({ message: 'Unauthorized', type: EXCEPTION_UNAUTHORIZED, status: 401 });
}
