import type { Ref } from 'react';
import { RefreshControl, ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface PageBodyScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
  /** Makes the page refresh when it is pulled down. */
  onRefresh?: () => void;
  refreshing?: boolean;
}

export function PageBodyScrollView({ onRefresh, refreshing = false, style, ...props }: PageBodyScrollViewProps) {
  const theme = useThemeNative();
  const refreshControl = onRefresh && (
    <RefreshControl
      refreshing={refreshing}
      onRefresh={onRefresh}
      colors={[theme.primary]}
      progressBackgroundColor={theme.surface}
      tintColor={theme.onBackground}
    />
  );

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      refreshControl={refreshControl}
      style={[styles.container, style]}
    />
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
