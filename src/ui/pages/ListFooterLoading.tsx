import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** Under a paged list while its next page loads. */
export function ListFooterLoading(props: ActivityIndicatorProps) {
  const theme = useThemeNative();
  return <ActivityIndicator color={theme.onBackground} style={styles.spinner} {...props} />;
}

const styles = StyleSheet.create({
  spinner: { marginVertical: 8 },
});
