import { PixelRatio, type TextStyle } from 'react-native';

/** Chart texts grow with those around them, as far as the chart has room for them. */
export function getChartFont({ fontFamily, fontWeight, fontSize = 0, letterSpacing }: TextStyle) {
  const scale = Math.min(1.5, Math.max(1, PixelRatio.getFontScale()));
  return {
    fontFamily,
    fontWeight: fontWeight ? String(fontWeight) : undefined,
    fontSize: scale * fontSize,
    letterSpacing,
  };
}

/** The same, smaller where the text would not fit into a width. */
export function fitChartFont(style: TextStyle, text: string, width: number) {
  const font = getChartFont(style);
  return { ...font, fontSize: Math.min(font.fontSize, (font.fontSize * width) / getTextWidth(text, font.fontSize)) };
}

/** At least as wide as a text is, for what has to know before it is drawn. */
export const getTextWidth = (text: string, fontSize: number) =>
  fontSize * [...text].reduce((width, letter) => width + (isFullWidthLetter(letter) ? 1.05 : 0.7), 0);

/** Korean signs fill a square each. */
const isFullWidthLetter = (letter: string) => letter >= '\u3000';
