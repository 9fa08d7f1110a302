import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { getBackgroundColor, getFirstLetterToUpper } from './initials';

interface PhotoPlaceholderProps {
  /** The name to abbreviate. */
  label?: string;
  size: number;
  /** A circle unless given. */
  styleBorderRadius?: number;
  style?: StyleProp<TextStyle>;
}

/** The coloured initial of a person or a network without a picture. */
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
