import { useIntl } from 'react-intl';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { MaterialIcon } from './MaterialIcon';

export function IconWarningUniversal({ size }: { size?: number }) {
  const label = useIntl().formatMessage({ defaultMessage: 'Warning' });
  return <MaterialIcon name="warning" label={label} size={size} color={useThemeNative().error} />;
}
