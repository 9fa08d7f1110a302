import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { PageRefreshControl } from './PageRefreshControl';

interface PageBodyScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
  /** Makes the page refresh when it is pulled down. */
  onRefresh?: () => void;
  refreshing?: boolean;
}

export function PageBodyScrollView({ onRefresh, refreshing = false, style, ...props }: PageBodyScrollViewProps) {
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      refreshControl={onRefresh && <PageRefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      style={[styles.container, style]}
    />
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
