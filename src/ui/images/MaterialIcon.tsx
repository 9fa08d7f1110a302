import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { TextProps } from 'react-native';

export type MaterialIconName = keyof typeof MaterialIcons.glyphMap;

export interface MaterialIconProps extends Omit<TextProps, 'children'> {
  name: MaterialIconName;
  size?: number;
  color?: string;
}

/** A glyph of the icon font. It says nothing to screen readers: what it stands beside, or is pressed with, does. */
export function MaterialIcon({ name, size = 12, color, ...textProps }: MaterialIconProps) {
  if (!(name in MaterialIcons.glyphMap)) return null;
  return <MaterialIcons selectable={false} aria-hidden {...textProps} name={name} size={size} color={color} />;
}
