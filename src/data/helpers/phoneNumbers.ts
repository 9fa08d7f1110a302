import { isValidPhoneNumber } from 'libphonenumber-js/min';
import { isStringTrimmedEmpty } from './texts';

/** Accepts numbers in international form only, by the numbering plan of their country. */
export function isPhoneNumberEmptyOrValid(text: string | undefined): boolean {
  return !text || isStringTrimmedEmpty(text) || isValidPhoneNumber(text.trim());
}
