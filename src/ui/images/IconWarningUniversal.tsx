import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { MaterialIcon } from './MaterialIcon';

interface IconWarningProps {
  /** Accessibility label that says what is wrong, such as "Payment Failed". */
  label: string;
  size?: number;
}

export function IconWarningUniversal({ label, size }: IconWarningProps) {
  return <MaterialIcon name="warning" label={label} size={size} color={useThemeNative().error} />;
}
