import { PixelRatio } from 'react-native';

/** The height of a box for lines of text: it grows with the text size that the phone is set to. */
export const scaleByFontScale = (height: number, largestScale = Number.POSITIVE_INFINITY) =>
  height * Math.min(Math.max(1, PixelRatio.getFontScale()), largestScale);
