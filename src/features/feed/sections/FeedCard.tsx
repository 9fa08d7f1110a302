import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { FEED_ACTIVITY_PADDING_HORIZONTAL, FEED_PAGE_CONTENT_MAX_WIDTH } from './feedSizes';

export function FeedCard({ children }: { children: ReactNode }) {
  return (
    <View style={styles.row}>
      <CardViewAndroid style={styles.card}>{children}</CardViewAndroid>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: FEED_PAGE_CONTENT_MAX_WIDTH,
    paddingHorizontal: FEED_ACTIVITY_PADDING_HORIZONTAL,
    paddingVertical: 4,
  },
  card: { marginVertical: 4, paddingTop: 8 },
});
