import type { ReactElement, Ref } from 'react';
import type { FlatList } from 'react-native';
import type { SnapshotListState } from '@/data/hooks/useSnapshotList';
import type { Activity } from '@/data/records/activity';
import { FAB_CLEARANCE } from '@/ui/fab/fabClearance';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { ListFooterLoading } from '@/ui/pages/ListFooterLoading';
import { FeedActivityRow } from './FeedActivityRow';

interface FeedActivityListProps {
  ref?: Ref<FlatList<Activity>>;
  activities: Activity[];
  list: SnapshotListState;
  ListEmptyComponent: ReactElement;
}

export function FeedActivityList({ ref, activities, list, ListEmptyComponent }: FeedActivityListProps) {
  return (
    <FlatListSafeArea
      ref={ref}
      data={activities}
      initialNumToRender={INITIAL_ROWS}
      renderRow={({ item }) => <FeedActivityRow activity={item} />}
      onEndReached={list.loadNext}
      // Keep the scroll position when a refetch adds new posts above it.
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 10 }}
      refreshing={list.isRefreshing}
      onRefresh={list.reload}
      ListEmptyComponent={ListEmptyComponent}
      ListFooterComponent={list.hasNextPage ? <ListFooterLoading {...list} /> : null}
      contentContainerStyle={{ paddingTop: 4, paddingBottom: FAB_CLEARANCE }}
    />
  );
}

/** Posts are tall, so a few fill the screen. */
const INITIAL_ROWS = 4;
