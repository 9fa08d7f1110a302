import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, type Ref, useState } from 'react';
import type { FlatList } from 'react-native';
import { isVideoMime } from '@/data/helpers/files';
import type { SearchList } from '@/data/hooks/useSearchList';
import type { Activity } from '@/data/records/activity';
import { ROOM_FOR_FAB } from '@/ui/fab/roomForFab';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { ListFooterLoading } from '@/ui/pages/ListFooterLoading';
import { FeedActivityRow } from './FeedActivityRow';
import { PlayingActivityContext } from './PlayingActivityContext';

interface FeedActivityListProps {
  ref?: Ref<FlatList<Activity>>;
  activities: Activity[];
  list: SearchList;
  ListEmptyComponent: ReactElement;
}

/** Posts, page by page. Of those in view the first with films plays them. */
export function FeedActivityList({ ref, activities, list, ListEmptyComponent }: FeedActivityListProps) {
  const isFocused = useIsFocused();
  const [playingId, setPlayingId] = useState<string>();

  return (
    <PlayingActivityContext value={isFocused ? playingId : undefined}>
      <FlatListSafeArea
        ref={ref}
        data={activities}
        initialNumToRender={ROWS_IN_SIGHT}
        renderRow={({ item }) => <FeedActivityRow activity={item} />}
        onItemsInView={(inView) => setPlayingId(inView.find(hasFilm)?.id)}
        onEndReached={list.loadNext}
        refreshing={list.isRefreshing}
        onRefresh={list.reload}
        ListEmptyComponent={ListEmptyComponent}
        ListFooterComponent={list.hasNextPage ? <ListFooterLoading isLoading={list.isLoadingNext} /> : null}
        contentContainerStyle={{ paddingTop: 4, paddingBottom: ROOM_FOR_FAB }}
      />
    </PlayingActivityContext>
  );
}

/** Posts are high. */
const ROWS_IN_SIGHT = 4;

const hasFilm = ({ attachments }: Activity) => attachments?.media?.some(({ mime }) => isVideoMime(mime)) ?? false;
