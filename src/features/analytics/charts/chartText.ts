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

/** About as wide as a letter or digit is, for what has to know before it is drawn. */
export const getTextWidth = (text: string, fontSize: number) => text.length * fontSize * 0.62;
