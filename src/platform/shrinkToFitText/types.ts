import type { TextProps } from 'react-native';

/**
 * Text that shrinks until it fits its number of lines. Use it for the app's own texts only: React Native ignores
 * `minimumFontScale`, so a long user text could become unreadable. Add space around it with a margin, because Android
 * ignores padding when it measures the text.
 */
export interface ShrinkToFitTextProps extends Pick<TextProps, 'allowFontScaling' | 'aria-label' | 'role' | 'style'> {
  children?: string;
  /** Defaults to 1. */
  numberOfLines?: number;
  /** Minimum font size, relative to the normal one. Text that is still too long is truncated. */
  minScale?: number;
}

/** Default minimum: smaller text is hard to read. */
export const MIN_TEXT_SCALE = 0.7;
