import { getErrorWithFields } from './apiError';

type PathValue = string | number;

/**
 * Builds a path from texts of our own and values from anywhere: `path`/rooms/v1.0/${roomId}``.
 * Every value stays the one segment it was put in for.
 */
export function path(texts: TemplateStringsArray, ...values: PathValue[]): string {
  return texts.reduce((built, text, index) => built + encodeSegment(values[index - 1]) + text);
}

function encodeSegment(value: PathValue | undefined): string {
  const segment = value === undefined || value === null ? '' : String(value);
  // Nothing has such an id: the server is not asked, and what was asked for counts as missing.
  if (['', '.', '..'].includes(segment)) throw getErrorWithFields({ status: 404, message: `Nothing is "${segment}".` });
  return encodeURIComponent(segment);
}

export type QueryValue = string | number | boolean | null | undefined;

/** The filters that have a value, as a query with its "?"; empty when none has. */
export function query(filters: Record<string, QueryValue>): string {
  const parameters = new URLSearchParams();
  for (const [name, value] of Object.entries(filters))
    if (value !== undefined && value !== null) parameters.append(name, String(value));
  const text = parameters.toString();
  return text && `?${text}`;
}
