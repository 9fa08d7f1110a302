import type { RefreshControlProps } from 'react-native';
import { RefreshControl } from '@/platform/refreshControl';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface PageRefreshControlProps extends RefreshControlProps {
  onRefresh: () => void;
}

/** For the `refreshControl` of a page's scrolling view, which hands it further properties. */
export function PageRefreshControl(props: PageRefreshControlProps) {
  const theme = useThemeNative();
  return <RefreshControl {...props} color={theme.primary} backgroundColor={theme.surface} />;
}
