import {
  getExampleNumber,
  isSupportedCountry,
  isValidPhoneNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/min';
import examples from 'libphonenumber-js/mobile/examples';
import { isStringTrimmedEmpty, removeDirectionMarks } from './texts';

/**
 * Accepts only the international format, and checks the number against its country's numbering plan. Numbers from other
 * apps can contain direction marks.
 */
export function isPhoneNumberEmptyOrValid(text: string | undefined): boolean {
  return !text || isStringTrimmedEmpty(text) || isValidPhoneNumber(removeDirectionMarks(text));
}

/** Parses a number in international format, also with "00" instead of "+". */
const parseInternationalNumber = (text: string) =>
  parsePhoneNumberFromString(removeDirectionMarks(text).replace(/^00/, '+'));

/**
 * Returns the URL for calling a number. In "+49 (0)30 …", it removes the 0, which is only dialled within the country. A
 * number in national format must not contain spaces or an escaped "+", because phone apps don't accept them.
 */
export const getTelUrl = (number: string): string =>
  parseInternationalNumber(number)?.getURI() ??
  `tel:${encodeURIComponent(number.replace(/\s/g, '')).replace('%2B', '+')}`;

/** Returns an example of a country's mobile numbers in international format, such as "+41 78 123 45 67". */
export function getExampleMobileNumber(region: string | undefined): string | undefined {
  return region && isSupportedCountry(region) ? getExampleNumber(region, examples)?.formatInternational() : undefined;
}
