import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { iconFont } from '@/platform/iconFont';

export type MaterialIconName = keyof typeof glyphs;

export interface MaterialIconProps extends Omit<TextProps, 'children'> {
  name: MaterialIconName;
  size?: number;
  color?: string;
  label?: string;
}

/** Icon of the Material icon font. Screen readers skip it unless it has a `label`. */
export function MaterialIcon({ name, size = 12, color, label, style, ...textProps }: MaterialIconProps) {
  if (!(name in glyphs)) return null;
  const spoken = label ? ({ role: 'img', 'aria-label': label } as const) : { 'aria-hidden': true };
  return (
    <Text
      selectable={false}
      allowFontScaling={false}
      {...spoken}
      {...textProps}
      style={[{ fontSize: size, color }, style, styles.glyph]}
    >
      {String.fromCodePoint(glyphs[name])}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: { fontFamily: iconFont, fontWeight: 'normal', fontStyle: 'normal' },
});
