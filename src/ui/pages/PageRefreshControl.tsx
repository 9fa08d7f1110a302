import { useState } from 'react';
import type { RefreshControlProps } from 'react-native';
import { RefreshControl } from '@/platform/refreshControl';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface PageRefreshControlProps extends RefreshControlProps {
  onRefresh: () => void;
}

/**
 * `refreshControl` for the scroll view of a page, which adds further props. Shows the spinner only if the user has
 * pulled the page: on iOS the spinner moves the content down, which would disturb the user during an automatic refetch.
 */
export function PageRefreshControl({ refreshing, onRefresh, ...props }: PageRefreshControlProps) {
  const theme = useThemeNative();
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && !refreshing) setIsPulled(false);

  return (
    <RefreshControl
      {...props}
      refreshing={refreshing && isPulled}
      onRefresh={() => {
        setIsPulled(true);
        onRefresh();
      }}
      color={theme.primary}
      backgroundColor={theme.surface}
    />
  );
}
