import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { isStringFilled } from '@/data/helpers/validation';
import { VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { pickFields, readObject } from './records';
import { Refusal } from './refusal';

/** Whether a value fits a field. */
export type Check = (value: unknown) => boolean;

/** The fields of a record that a request may set, and what fits each of them. */
export type Checks<R> = { readonly [Field in keyof R]?: Check };

export const isSwitch: Check = (value) => typeof value === 'boolean';
export const isCount: Check = (value) => typeof value === 'number' && value >= 0;
export const isFilledText: Check = (value) => typeof value === 'string' && isStringFilled(value);
export const isObject: Check = (value) => typeof value === 'object' && value !== null;
export const isOneOf =
  (choices: readonly unknown[]): Check =>
  (value) =>
    choices.includes(value);
export const isListOf =
  (isItem: Check): Check =>
  (value) =>
    Array.isArray(value) && value.every(isItem);
/** For fields that can be emptied. */
export const orNull =
  (check: Check): Check =>
  (value) =>
    value === null || check(value);
export const isText = orNull((value) => typeof value === 'string');
export const isLevel = isOneOf(VISIBILITY_TYPES_ARRAY);

/** Of what a request holds, the fields that it may set. One value that doesn't fit refuses the rest. */
export function readFields<R extends object>(
  sent: unknown,
  checks: Checks<R>,
  refusalType = EXCEPTION_INVALID_PARAMS,
): Partial<R> {
  const values = readObject(sent) as Partial<R>;
  const names = (Object.keys(checks) as (keyof R)[]).filter((name) => values[name] !== undefined);
  for (const name of names)
    if (!checks[name]?.(values[name])) throw new Refusal(refusalType, `The value of "${String(name)}" doesn't fit.`);
  return pickFields<R>(sent, names);
}
