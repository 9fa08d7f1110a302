import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { MAX_NAME_LENGTH, MAX_QUANTITY, MAX_TEXT_LENGTH } from '@/data/forms/limits';
import { isStringFilled } from '@/data/forms/validation';
import { VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { getLines, joinLines } from '@/data/texts/texts';
import { parseNumber, parseObject, parseString, pickFields } from './records';
import { RequestError } from './requestError';

/** Whether a value is valid for a field. */
export type Validator = (value: unknown) => boolean;

/** The fields of a record that a request may set, with their validation. */
export type Validators<R> = { readonly [Field in keyof R]?: Validator };

export const isBoolean: Validator = (value) => typeof value === 'boolean';
export const isNonNegativeNumber = (value: unknown): value is number => (parseNumber(value) ?? -1) >= 0;
export const isPercent: Validator = (value) => isNonNegativeNumber(value) && value <= 100;
/** Number of booked seats or ordered items. */
export const isQuantity = (value: unknown): value is number =>
  isNonNegativeNumber(value) && Number.isInteger(value) && value >= 1 && value <= MAX_QUANTITY;
export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
export const isOneOf =
  (choices: readonly unknown[]): Validator =>
  (value) =>
    choices.includes(value);
export const isListOf =
  (isItem: Validator): Validator =>
  (value) =>
    Array.isArray(value) && value.every(isItem);
/** Also accepts null, which clears the field. */
export const nullable =
  (check: Validator): Validator =>
  (value) =>
    value === null || check(value);
export const isText = nullable((value) => typeof value === 'string');
export const isSingleLineText = nullable(
  (value) => typeof value === 'string' && value.length <= MAX_NAME_LENGTH && value === joinLines(value),
);
/** Required, because lists identify a record by its title. */
export const isFilledTitle: Validator = (value) => isSingleLineText(value) && isStringFilled(parseString(value));
export const isVisibilityType = isOneOf(VISIBILITY_TYPES_ARRAY);

export function parseSingleLineText(sent: unknown): string {
  const name = joinLines(parseString(sent));
  if (!isSingleLineText(name)) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'That is too long for a name.');
  return name;
}

/** Limits that no request of the app exceeds. */
const MAX_DEPTH = 20;
const MAX_LIST_LENGTH = 10_000;
const MAX_LINES = 1000;

/** Rejects malformed and oversized requests before they are handled. */
export function assertWithinLimits(sent: unknown, depth = 0) {
  const text = parseString(sent);
  const parts = Object.values(parseObject(sent));
  const isUnfit =
    // Half an emoji (a lone surrogate) can't be encoded in URLs.
    !text.isWellFormed() ||
    text.length > MAX_TEXT_LENGTH ||
    getLines(text).length > MAX_LINES ||
    (typeof sent === 'number' && !Number.isFinite(sent)) ||
    parts.length > MAX_LIST_LENGTH ||
    depth > MAX_DEPTH;
  if (isUnfit) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'That is too much, or no text.');
  for (const part of parts) assertWithinLimits(part, depth + 1);
}

/**
 * Returns the fields of a request that have a check, so that clients can't set any others. Throws if one of them is
 * invalid.
 */
export function parseFields<R extends object>(
  sent: unknown,
  validators: Validators<R>,
  errorType = EXCEPTION_INVALID_PARAMS,
): Partial<R> {
  const values = parseObject(sent) as Partial<R>;
  const names = (Object.keys(validators) as (keyof R)[]).filter((name) => values[name] !== undefined);
  for (const name of names)
    if (!validators[name]?.(values[name]))
      throw new RequestError(errorType, `The value of "${String(name)}" doesn't fit.`);
  return pickFields<R>(sent, names);
}
