import { PixelRatio, Text } from 'react-native';
import { type FittingTextProps, SMALLEST_SCALE } from './types';

export function FittingText({
  numberOfLines = 1,
  smallestScale = SMALLEST_SCALE,
  allowFontScaling = true,
  style,
  ...textProps
}: FittingTextProps) {
  // `minimumFontScale` is relative to the size after font scaling.
  const usualScale = allowFontScaling ? Math.max(1, PixelRatio.getFontScale()) : 1;
  return (
    <Text
      {...textProps}
      allowFontScaling={allowFontScaling}
      numberOfLines={numberOfLines}
      adjustsFontSizeToFit
      // Reset the line height: with a fixed one, `adjustsFontSizeToFit` shrinks the text to its minimum if the line is
      // only slightly too high.
      style={[style, { lineHeight: undefined }]}
      minimumFontScale={smallestScale / usualScale}
    />
  );
}
