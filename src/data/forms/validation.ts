import { parseNumberFromString } from '../texts/numbers';
import { isStringTrimmedEmpty } from '../texts/texts';
import { MAX_NUMBER, MAX_QUANTITY } from './limits';

/** Validity of a form's fields. Missing fields weren't validated yet, and count as valid. */
export type ValidityMap<Field extends string = string> = { [Name in Field]?: boolean };

export function isFieldValid(validity: boolean | undefined): boolean {
  return validity !== false;
}

export function isEveryFieldValid(validities: ValidityMap): boolean {
  return Object.values(validities).every(isFieldValid);
}

type FieldText = string | undefined;

export function isStringFilled(text: FieldText): boolean {
  return !isStringTrimmedEmpty(text);
}

/** A valid email address. Only its domain can contain other characters than ASCII. */
const emailAddress =
  /^(?=.{1,64}@)[a-z0-9!#$%&'*+/=?^_`{|}~-]+(\.[a-z0-9!#$%&'*+/=?^_`{|}~-]+)*@(?=.{1,253}$)((?!-)[\p{L}\p{M}\p{N}-]{1,63}(?<!-)\.)+(?![\p{N}-])[\p{L}\p{M}\p{N}-]{2,63}(?<!-)$/u;

export function isEmailFilledAndValid(text: FieldText): boolean {
  return emailAddress.test(text?.trim().toLowerCase() ?? '');
}

export function isEmailEmptyOrValid(text: FieldText): boolean {
  return isStringTrimmedEmpty(text) || isEmailFilledAndValid(text);
}

/**
 * Creates a check for the text of a number field. It rejects texts without a number, and numbers above `MAX_NUMBER`.
 */
const createNumberValidator = (check: (number: number) => boolean) => (text: FieldText) => {
  const number = parseNumberFromString(text);
  return number !== undefined && Math.abs(number) <= MAX_NUMBER && check(number);
};

export const isPriceValid = createNumberValidator((price) => price >= 0);
export const isPriceNon0Valid = createNumberValidator((price) => price > 0);
export const isTaxRateValid = createNumberValidator((rate) => rate >= 0);
export const isBillDueDaysValid = createNumberValidator((days) => days >= 0);
export const isCurrencyRateValid = createNumberValidator((rate) => rate > 0);
export const isNumberNon0Valid = createNumberValidator((number) => number !== 0);
export const isMaxAttendeesValid = createNumberValidator((attendees) => Number.isInteger(attendees) && attendees > 0);
export const isSeatsValid = createNumberValidator(
  (seats) => Number.isInteger(seats) && seats >= 1 && seats <= MAX_QUANTITY,
);

export function isNumberOfSeatsValid(text: FieldText): boolean {
  return isStringTrimmedEmpty(text) || isMaxAttendeesValid(text);
}

/** `balance` is the number of credits that remain after the purchase. */
export function isCreditBalanceValid(balance: number): boolean {
  return balance >= 0;
}
