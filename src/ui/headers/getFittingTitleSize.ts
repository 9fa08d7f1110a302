const MIN_TITLE_SCALE = 0.7;
/** Width of the back arrow and of the header's own margins. */
const HEADER_EDGES_WIDTH = 88;

/**
 * Estimates the width of a character as a fraction of the font size. Fonts differ between phones, so the values are
 * rather too high.
 */
function getLetterWidth(letter: string): number {
  if (/[\s.,:'!()\-Iijlftrіїґ]/.test(letter)) return 0.32;
  if (/[가-힣]/.test(letter)) return 1;
  if (/[mwжмшщюыфәңқһ]/i.test(letter)) return 0.8;
  return letter === letter.toLowerCase() ? 0.56 : 0.66;
}

export const estimateTextWidth = (text: string, fontSize: number) =>
  [...text].reduce((width, letter) => width + getLetterWidth(letter) * fontSize, 0);

/** Returns the font size at which a title fits next to the header buttons: at most `usualSize`, at least 70 % of it. */
export function getFittingTitleSize(text: string, usualSize: number, pageWidth: number, buttonsWidth: number): number {
  const part = (pageWidth - HEADER_EDGES_WIDTH - buttonsWidth) / estimateTextWidth(text, usualSize);
  return Math.floor(usualSize * Math.min(Math.max(part, MIN_TITLE_SCALE), 1));
}
