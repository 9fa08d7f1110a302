import { getExampleNumber, isSupportedCountry, isValidPhoneNumber } from 'libphonenumber-js/min';
import examples from 'libphonenumber-js/mobile/examples';
import { isStringTrimmedEmpty } from './texts';

/** Accepts numbers in international form only, by the numbering plan of their country. */
export function isPhoneNumberEmptyOrValid(text: string | undefined): boolean {
  return !text || isStringTrimmedEmpty(text) || isValidPhoneNumber(text.trim());
}

/** How a mobile number of a country looks in international form, such as "+41 78 123 45 67". */
export function getExampleMobileNumber(region: string | undefined): string | undefined {
  return region && isSupportedCountry(region) ? getExampleNumber(region, examples)?.formatInternational() : undefined;
}
