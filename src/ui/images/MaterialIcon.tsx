import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { TextProps } from 'react-native';

// An icon that had to wait for the font by itself would stay empty on a connection that takes long to bring it.
MaterialIcons.loadFont().catch(() => undefined);

export type MaterialIconName = keyof typeof MaterialIcons.glyphMap;

export interface MaterialIconProps extends Omit<TextProps, 'children'> {
  name: MaterialIconName;
  size?: number;
  color?: string;
  /** What screen readers say of a mark that tells something by itself. */
  label?: string;
}

/** A glyph of the icon font. Mostly it says nothing to screen readers: what it stands beside, or is pressed with, does. */
export function MaterialIcon({ name, size = 12, color, label, ...textProps }: MaterialIconProps) {
  if (!(name in MaterialIcons.glyphMap)) return null;
  const spoken = label ? ({ role: 'img', 'aria-label': label } as const) : { 'aria-hidden': true };
  return <MaterialIcons selectable={false} {...spoken} {...textProps} name={name} size={size} color={color} />;
}
