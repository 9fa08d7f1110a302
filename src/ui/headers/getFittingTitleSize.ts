const MIN_TITLE_SCALE = 0.7;
/** The back arrow, and what the systems keep free at both ends. */
const HEADER_EDGES_WIDTH = 88;

/** In parts of the letters' size. Every phone has its own font: these are at the upper end. */
function getLetterWidth(letter: string): number {
  if (/[\s.,:'!()\-Iijlftrіїґ]/.test(letter)) return 0.32;
  if (/[가-힣]/.test(letter)) return 1;
  if (/[mwжмшщюыфәңқһ]/i.test(letter)) return 0.8;
  return letter === letter.toLowerCase() ? 0.56 : 0.66;
}

export const estimateTextWidth = (text: string, fontSize: number) =>
  [...text].reduce((width, letter) => width + getLetterWidth(letter) * fontSize, 0);

/** The size in which a title keeps its end beside the buttons of its header; the usual one if there is room. */
export function getFittingTitleSize(text: string, usualSize: number, pageWidth: number, buttonsWidth: number): number {
  const part = (pageWidth - HEADER_EDGES_WIDTH - buttonsWidth) / estimateTextWidth(text, usualSize);
  return Math.floor(usualSize * Math.min(Math.max(part, MIN_TITLE_SCALE), 1));
}
