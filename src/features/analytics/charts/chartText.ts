import { PixelRatio, type TextStyle } from 'react-native';

/** Returns the font of a chart's text. Limits the font scale, because the space in a chart is limited. */
export function getChartFont({ fontFamily, fontWeight, fontSize = 0, letterSpacing }: TextStyle) {
  const scale = Math.min(1.5, Math.max(1, PixelRatio.getFontScale()));
  return {
    fontFamily,
    fontWeight: fontWeight ? String(fontWeight) : undefined,
    fontSize: scale * fontSize,
    letterSpacing,
  };
}

/** Returns the font of a chart's text, reduced so that the text fits into `width`. */
export function fitChartFont(style: TextStyle, text: string, width: number) {
  const font = getChartFont(style);
  return { ...font, fontSize: Math.min(font.fontSize, (font.fontSize * width) / getTextWidth(text, font.fontSize)) };
}

/** Estimates the width of a text before it is rendered. The estimate is never too low. */
export const getTextWidth = (text: string, fontSize: number) =>
  fontSize * [...text].reduce((width, letter) => width + (isFullWidthLetter(letter) ? 1.05 : 0.7), 0);

/** Korean letters are as wide as they are high. */
const isFullWidthLetter = (letter: string) => letter >= '\u3000';
