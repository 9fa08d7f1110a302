import type { TextProps } from 'react-native';

/**
 * The text gets smaller until it fits into its lines. It is for the app's own words: React Native doesn't stop at
 * `minimumFontScale` yet, and a long text that somebody wrote would end up too small to read. The room around it is a
 * margin: Android takes a padding for room that the letters have.
 */
export interface FittingTextProps extends Pick<TextProps, 'allowFontScaling' | 'aria-label' | 'role' | 'style'> {
  children?: string;
  /** 1 when absent. */
  numberOfLines?: number;
  /** The smallest letters, as a part of the usual ones; what doesn't fit even then ends in "…". */
  smallestScale?: number;
}

/** Anything smaller is hard to read. */
export const SMALLEST_SCALE = 0.7;
