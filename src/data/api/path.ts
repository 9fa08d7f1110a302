import { getErrorWithFields } from './apiError';

type PathValue = string | number;

/**
 * Creates an API path: `path`/rooms/v1.0/${roomId}``. Encodes the values, so that they can't lead to another endpoint.
 */
export function path(texts: TemplateStringsArray, ...values: PathValue[]): string {
  return texts.reduce((built, text, index) => built + encodeSegment(values[index - 1]) + text);
}

function encodeSegment(value: PathValue | undefined): string {
  const segment = value === undefined || value === null ? '' : String(value);
  // These values would change the path. Throw the same error as for a missing record.
  if (['', '.', '..'].includes(segment)) throw getErrorWithFields({ status: 404, message: `Nothing is "${segment}".` });
  return encodeURIComponent(segment);
}

export type QueryValue = string | number | boolean | null | undefined;

/** Returns the query string with its "?", or an empty string. Omits null and undefined. */
export function query(filters: Record<string, QueryValue>): string {
  const parameters = new URLSearchParams();
  for (const [name, value] of Object.entries(filters))
    if (value !== undefined && value !== null) parameters.append(name, String(value));
  const text = parameters.toString();
  return text && `?${text}`;
}
