import { type ReactNode, type Ref, useEffect, useRef } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View, type ViewStyle } from 'react-native';
import { Row } from '@/ui/rows/Rows';
import { PageRefreshControl } from './PageRefreshControl';
import { renderScroller } from './renderScroller';
import { usePageInsets } from './usePageInsets';
import { withoutAnchoring } from './withoutAnchoring';

export interface FlatListSafeAreaProps<Item>
  extends Omit<
    FlatListProps<Item>,
    'data' | 'renderItem' | 'getItemLayout' | 'contentContainerStyle' | 'onEndReached' | 'onRefresh'
  > {
  ref?: Ref<FlatList<Item>>;
  data: readonly Item[];
  renderRow: (row: { index: number; item: Item }) => ReactNode;
  /** Where all rows have the same, the list never measures any. */
  rowHeight?: number;
  contentContainerStyle?: { paddingTop?: number; paddingBottom?: number };
  /** Where it is absent just then, it is called as soon as it is there. */
  onEndReached?: () => void;
  /** Makes the list refresh when it is pulled down. */
  onRefresh?: () => void;
}

/** A page made of one long list. Only what is on the screen, or near it, is drawn. */
export function FlatListSafeArea<Item>({
  data,
  renderRow,
  rowHeight: height,
  numColumns = 1,
  ListEmptyComponent,
  contentContainerStyle: { paddingTop, paddingBottom = 0 } = {},
  onEndReached,
  onRefresh,
  refreshing,
  ...listProps
}: FlatListSafeAreaProps<Item>) {
  const insets = usePageInsets();
  const cellSize: ViewStyle = { width: `${100 / numColumns}%`, height };
  const isEmpty = data.length === 0 && Boolean(ListEmptyComponent);
  const reachEnd = useReachedEnd(data.length, onEndReached);

  return (
    <FlatList
      contentInsetAdjustmentBehavior="automatic"
      keyboardShouldPersistTaps="handled"
      windowSize={5}
      {...listProps}
      // A list can't change its columns, as it would when the phone is turned.
      key={numColumns}
      numColumns={numColumns}
      data={data}
      onEndReached={reachEnd}
      renderScrollComponent={renderScroller}
      renderItem={({ index, item }) => <ListRow index={index} item={item} size={cellSize} renderRow={renderRow} />}
      getItemLayout={height ? (_, index) => ({ length: height, offset: height * index, index }) : undefined}
      ListEmptyComponent={ListEmptyComponent}
      // Else it would take whoever is faster than the rows along to the end of each further page.
      ListFooterComponentStyle={withoutAnchoring}
      refreshControl={onRefresh && <PageRefreshControl refreshing={refreshing ?? false} onRefresh={onRefresh} />}
      contentContainerStyle={
        isEmpty
          ? [styles.empty, { paddingBottom: insets.end }]
          : { paddingTop, paddingBottom: paddingBottom + insets.end }
      }
      style={[styles.list, insets.sides]}
    />
  );
}

/** The end of a list is told once for each length, also when nothing can be asked for just then. */
function useReachedEnd(length: number, onEndReached: (() => void) | undefined) {
  const missedLength = useRef<number>(undefined);
  useEffect(() => {
    if (!onEndReached || missedLength.current !== length) return;
    missedLength.current = undefined;
    onEndReached();
  }, [length, onEndReached]);

  return () => {
    missedLength.current = onEndReached ? undefined : length;
    onEndReached?.();
  };
}

interface ListRowProps<Item> extends Pick<FlatListSafeAreaProps<Item>, 'renderRow'> {
  index: number;
  item: Item;
  size: ViewStyle;
}

/** The list asks for all rows in sight again at every few pixels: a component of its own draws each of them once. */
function ListRow<Item>({ index, item, size, renderRow }: ListRowProps<Item>) {
  return (
    <View style={size}>
      <Row item={{ index, item }} render={renderRow} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  /** The empty state has the whole of the visible list to centre itself in. */
  empty: { flexGrow: 1 },
});
