import { useState } from 'react';
import type { RefreshControlProps } from 'react-native';
import { RefreshControl } from '@/platform/refreshControl';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface PageRefreshControlProps extends RefreshControlProps {
  onRefresh: () => void;
}

/**
 * For the `refreshControl` of a page's scrolling view, which hands it further properties. It shows only to whoever has
 * pulled the page: iPhones make room for it, and what is read anew by itself must not move what somebody is reading.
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
