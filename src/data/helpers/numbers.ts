import { isStringTrimmedEmpty } from './texts';

/** Reads what a person typed: the decimal point may be a comma. Nothing when it is no number. */
export function parseNumberFromString(text: string | undefined): number | undefined {
  if (text === undefined || isStringTrimmedEmpty(text)) return undefined;
  const number = Number(text.replaceAll(',', '.'));
  return Number.isFinite(number) ? number : undefined;
}
