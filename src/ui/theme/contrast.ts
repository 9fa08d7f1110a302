/** Minimum contrast ratio between text and background. 1 means equal colours, 21 is black on white. */
export const MIN_TEXT_CONTRAST = 4.5;
/** Slightly higher, because colours are rounded to whole numbers. */
const TARGET_CONTRAST = MIN_TEXT_CONTRAST + 0.05;

const WHITE = '#ffffff';
const BLACK = '#000000';
const luminanceWeights = [0.2126, 0.7152, 0.0722];

/** Converts a colour such as "#00658f" to linear red, green and blue values between 0 and 1. */
const getLinearRgb = (color: string): number[] =>
  [1, 3, 5].map((start) => {
    const value = Number.parseInt(color.slice(start, start + 2), 16) / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  });

const createColorFromLinearRgb = (light: number[]) =>
  `#${light
    .map((value) => (value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055))
    .map((value) => Math.round(value * 255).toString(16))
    .map((digits) => digits.padStart(2, '0'))
    .join('')}`;

const getLuminance = (color: string) =>
  getLinearRgb(color).reduce((sum, value, index) => sum + value * (luminanceWeights[index] ?? 0), 0);

export function getContrast(color: string, background: string): number {
  const [one, other] = [getLuminance(color), getLuminance(background)];
  return (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);
}

/** Returns white if it is readable on all backgrounds, otherwise white or black, whichever has more contrast. */
export function getTextColorOn(...backgrounds: string[]): string {
  const [white = 0, black = 0] = [WHITE, BLACK].map((color) =>
    Math.min(...backgrounds.map((background) => getContrast(color, background))),
  );
  return white >= MIN_TEXT_CONTRAST || white > black ? WHITE : BLACK;
}

/** Returns the colour if it is readable on the background, otherwise the closest tone that is. */
export function getReadableTone(color: string, background: string): string {
  if (getContrast(color, background) >= MIN_TEXT_CONTRAST) return color;
  const [light, brightness, around] = [getLinearRgb(color), getLuminance(color), getLuminance(background) + 0.05];
  if (getTextColorOn(background) === BLACK) {
    const darker = (around / TARGET_CONTRAST - 0.05) / brightness;
    return createColorFromLinearRgb(light.map((value) => value * darker));
  }
  const lighter = (around * TARGET_CONTRAST - 0.05 - brightness) / (1 - brightness);
  return createColorFromLinearRgb(light.map((value) => value + (1 - value) * lighter));
}
