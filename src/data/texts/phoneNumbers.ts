import {
  getExampleNumber,
  isSupportedCountry,
  isValidPhoneNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/min';
import examples from 'libphonenumber-js/mobile/examples';
import { isStringTrimmedEmpty } from './texts';

/** Numbers that were copied from other apps may carry marks that tell in which direction they are written. */
const removeDirectionMarks = (text: string) => text.replace(/[\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '').trim();

/** Accepts numbers in international form only, by the numbering plan of their country. */
export function isPhoneNumberEmptyOrValid(text: string | undefined): boolean {
  return !text || isStringTrimmedEmpty(text) || isValidPhoneNumber(removeDirectionMarks(text));
}

/** Reads a number in international form, be it with the "00" that most people dial for the "+". */
const parseInternationalNumber = (text: string) =>
  parsePhoneNumberFromString(removeDirectionMarks(text).replace(/^00/, '+'));

/**
 * The address at which diallers call a number: "+49 (0)30 …" has a 0 that is dialled only within the country. Of a
 * number in national form they want neither spaces nor an escaped "+".
 */
export const getTelUrl = (number: string): string =>
  parseInternationalNumber(number)?.getURI() ??
  `tel:${encodeURIComponent(number.replace(/\s/g, '')).replace('%2B', '+')}`;

/** How a mobile number of a country looks in international form, such as "+41 78 123 45 67". */
export function getExampleMobileNumber(region: string | undefined): string | undefined {
  return region && isSupportedCountry(region) ? getExampleNumber(region, examples)?.formatInternational() : undefined;
}
