import { ActivityIndicator, StyleSheet } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/**
 * Stands under a paged list as long as there are further pages, and turns while the next one loads. It keeps its room
 * while it rests: a list whose length changes reports its end again, and a page that fails would be asked for without
 * end. So it is asked for when somebody comes back to the end.
 */
export function ListFooterLoading({ isLoading }: { isLoading: boolean }) {
  const theme = useThemeNative();
  return <ActivityIndicator animating={isLoading} color={theme.onBackground} style={styles.spinner} />;
}

const styles = StyleSheet.create({
  spinner: { marginVertical: 8 },
});
