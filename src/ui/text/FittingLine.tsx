import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { FittingText } from '@/platform/fittingText';
import { scaleWithText } from '@/ui/theme/scaleWithText';

interface FittingLineProps {
  /** With the height of the line, which it keeps. */
  style: StyleProp<TextStyle>;
  /** What is heard in its place. */
  spoken?: string;
  children: string | number;
}

/** The app's own words in a row, such as a time or an amount: they get smaller before they lose their end. */
export function FittingLine({ style, spoken, children }: FittingLineProps) {
  const { lineHeight = 0 } = StyleSheet.flatten(style);
  return (
    <View style={{ minHeight: scaleWithText(lineHeight), justifyContent: 'center' }}>
      <FittingText {...(spoken && { role: 'img', 'aria-label': spoken })} style={style}>
        {String(children)}
      </FittingText>
    </View>
  );
}
