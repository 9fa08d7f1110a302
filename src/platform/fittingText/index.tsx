import { PixelRatio, Text } from 'react-native';
import { type FittingTextProps, SMALLEST_SCALE } from './types';

export function FittingText({
  numberOfLines = 1,
  smallestScale = SMALLEST_SCALE,
  allowFontScaling = true,
  style,
  ...textProps
}: FittingTextProps) {
  // Phones count from the letters as large as their owner wants them.
  const usualScale = allowFontScaling ? Math.max(1, PixelRatio.getFontScale()) : 1;
  return (
    <Text
      {...textProps}
      allowFontScaling={allowFontScaling}
      numberOfLines={numberOfLines}
      adjustsFontSizeToFit
      // A line of a fixed height would stay as high as it is: where a hair of that is missing, letters shrink to nothing.
      style={[style, { lineHeight: undefined }]}
      minimumFontScale={smallestScale / usualScale}
    />
  );
}
