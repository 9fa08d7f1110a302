import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { MaterialIcon } from './MaterialIcon';

interface IconWarningProps {
  /** What is wrong, as screen readers say it. */
  label: string;
  size?: number;
}

export function IconWarningUniversal({ label, size }: IconWarningProps) {
  return <MaterialIcon name="warning" label={label} size={size} color={useThemeNative().error} />;
}
