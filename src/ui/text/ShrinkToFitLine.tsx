import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

interface ShrinkToFitLineProps {
  /** Must include a `lineHeight`, which doesn't shrink. */
  style: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  children: string | number;
}

/**
 * Single line of text that shrinks to fit instead of being cut off. For texts of the app, such as a time or an amount.
 */
export function ShrinkToFitLine({ style, accessibilityLabel, children }: ShrinkToFitLineProps) {
  const { lineHeight = 0 } = StyleSheet.flatten(style);
  return (
    <View style={{ minHeight: scaleByFontScale(lineHeight), justifyContent: 'center' }}>
      <ShrinkToFitText {...(accessibilityLabel && { role: 'img', 'aria-label': accessibilityLabel })} style={style}>
        {String(children)}
      </ShrinkToFitText>
    </View>
  );
}
