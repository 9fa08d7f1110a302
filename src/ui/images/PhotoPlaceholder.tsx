import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { getBackgroundColor, getFirstLetterToUpper } from './initials';

interface PhotoPlaceholderProps {
  /** The name whose first letter is shown. */
  label?: string;
  size: number;
  /** Defaults to a circle. */
  styleBorderRadius?: number;
  style?: StyleProp<TextStyle>;
}

/** Shows the first letter of a name on a coloured background, for users and networks without an image. */
export function PhotoPlaceholder({ label = '', size, styleBorderRadius, style }: PhotoPlaceholderProps) {
  const backgroundColor = getBackgroundColor({ label }).styleBackgroundColor;
  const shape = { width: size, height: size, borderRadius: styleBorderRadius ?? size / 2 };

  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      style={[styles.initial, { backgroundColor, fontSize: (size * 2) / 3, lineHeight: size }, style, shape]}
    >
      {getFirstLetterToUpper(label)}
    </Text>
  );
}

const styles = StyleSheet.create({
  initial: { flexShrink: 0, overflow: 'hidden', color: '#ffffff', textAlign: 'center' },
});
