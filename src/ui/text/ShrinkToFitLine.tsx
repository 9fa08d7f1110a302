import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

interface ShrinkToFitLineProps {
  /** With the height of the line, which it keeps. */
  style: StyleProp<TextStyle>;
  /** What is heard in its place. */
  accessibilityLabel?: string;
  children: string | number;
}

/** The app's own words in a row, such as a time or an amount: they get smaller before they lose their end. */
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
