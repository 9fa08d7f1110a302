import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { MaterialIcon } from './MaterialIcon';

export function IconWarningUniversal({ size }: { size?: number }) {
  return <MaterialIcon name="warning" size={size} color={useThemeNative().error} />;
}
