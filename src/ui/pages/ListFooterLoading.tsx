import { StyleSheet } from 'react-native';
import { ProgressCircle } from '@/ui/images/ProgressCircle';

/**
 * Stands under a paged list as long as there are further pages, and turns while the next one loads. It keeps its room
 * while it rests: a list whose length changes reports its end again, and a page that fails would be asked for without
 * end. So it is asked for when somebody comes back to the end.
 */
export function ListFooterLoading({ isLoading }: { isLoading: boolean }) {
  return <ProgressCircle animating={isLoading} style={styles.spinner} />;
}

const styles = StyleSheet.create({
  spinner: { marginVertical: 8 },
});
