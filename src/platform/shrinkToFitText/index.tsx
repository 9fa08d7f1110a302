import { PixelRatio, Text } from 'react-native';
import { MIN_TEXT_SCALE, type ShrinkToFitTextProps } from './types';

export function ShrinkToFitText({
  numberOfLines = 1,
  minScale = MIN_TEXT_SCALE,
  allowFontScaling = true,
  style,
  ...textProps
}: ShrinkToFitTextProps) {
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
      minimumFontScale={minScale / usualScale}
    />
  );
}
