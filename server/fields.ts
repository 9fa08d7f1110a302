import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { GREATEST_QUANTITY, LONGEST_NAME, LONGEST_TEXT } from '@/data/helpers/limits';
import { getLines, toOneLine } from '@/data/helpers/texts';
import { isStringFilled } from '@/data/helpers/validation';
import { VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { pickFields, readNumber, readObject, readText } from './records';
import { Refusal } from './refusal';

/** Whether a value fits a field. */
export type Check = (value: unknown) => boolean;

/** The fields of a record that a request may set, and what fits each of them. */
export type Checks<R> = { readonly [Field in keyof R]?: Check };

export const isSwitch: Check = (value) => typeof value === 'boolean';
export const isCount = (value: unknown): value is number => (readNumber(value) ?? -1) >= 0;
export const isPercent: Check = (value) => isCount(value) && value <= 100;
/** Of seats that are booked, or pieces that are bought. */
export const isQuantity = (value: unknown): value is number =>
  isCount(value) && Number.isInteger(value) && value >= 1 && value <= GREATEST_QUANTITY;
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
/** What stands in one line. */
export const isName = orNull(
  (value) => typeof value === 'string' && value.length <= LONGEST_NAME && value === toOneLine(value),
);
/** What lists show of a record. */
export const isTitle: Check = (value) => isName(value) && isStringFilled(readText(value));
export const isLevel = isOneOf(VISIBILITY_TYPES_ARRAY);

export function readName(sent: unknown): string {
  const name = toOneLine(readText(sent));
  if (!isName(name)) throw new Refusal(EXCEPTION_INVALID_PARAMS, 'That is too long for a name.');
  return name;
}

/** Deeper, in longer lists, or of more lines than anything that the app sends. */
const DEEPEST = 20;
const LONGEST_LIST = 10_000;
const MOST_LINES = 1000;

/** Turns down what no app sends, before anybody reads it. */
export function checkSent(sent: unknown, depth = 0) {
  const text = readText(sent);
  const parts = Object.values(readObject(sent));
  const isUnfit =
    // Half a sign, as of an emoji, fits into no address.
    !text.isWellFormed() ||
    text.length > LONGEST_TEXT ||
    getLines(text).length > MOST_LINES ||
    (typeof sent === 'number' && !Number.isFinite(sent)) ||
    parts.length > LONGEST_LIST ||
    depth > DEEPEST;
  if (isUnfit) throw new Refusal(EXCEPTION_INVALID_PARAMS, 'That is too much, or no text.');
  for (const part of parts) checkSent(part, depth + 1);
}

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
