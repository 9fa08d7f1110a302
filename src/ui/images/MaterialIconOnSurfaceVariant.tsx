import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { MaterialIcon, type MaterialIconProps } from './MaterialIcon';

export function MaterialIconOnSurfaceVariant(props: Omit<MaterialIconProps, 'color'>) {
  return <MaterialIcon {...props} color={useThemeNative().onSurfaceVariant} />;
}
