import { PixelRatio } from 'react-native';

/** Scales the height of a text container with the system's font scale. */
export const scaleByFontScale = (height: number, maxScale = Number.POSITIVE_INFINITY) =>
  height * Math.min(Math.max(1, PixelRatio.getFontScale()), maxScale);
