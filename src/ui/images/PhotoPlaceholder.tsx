import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { getBackgroundColor, getFirstLetterToUpper } from './initials';

interface PhotoPlaceholderProps extends Omit<ViewProps, 'children'> {
  /** The name to abbreviate. */
  label?: string;
  size: number;
  /** A circle unless given. */
  styleBorderRadius?: number;
}

/** The coloured initial of a person or a network without a picture. */
export function PhotoPlaceholder({ label = '', size, styleBorderRadius, style, ...viewProps }: PhotoPlaceholderProps) {
  const backgroundColor = getBackgroundColor({ label }).styleBackgroundColor;
  const shape = { width: size, height: size, borderRadius: styleBorderRadius ?? size / 2 };

  return (
    <View {...viewProps} style={[styles.container, { backgroundColor }, style, shape]}>
      <Text aria-hidden allowFontScaling={false} style={[styles.initial, { fontSize: (size * 2) / 3 }]}>
        {getFirstLetterToUpper(label)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 0,
  },
  initial: { color: '#ffffff' },
});
