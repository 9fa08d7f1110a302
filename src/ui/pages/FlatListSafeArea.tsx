import { createContext, type ReactNode, type Ref, use, useEffect, useRef, useState } from 'react';
import { type CellRendererProps, FlatList, type FlatListProps, StyleSheet, View, type ViewStyle } from 'react-native';
import { Row } from '@/ui/rows/Rows';
import { noScrollAnchoringStyle } from './noScrollAnchoringStyle';
import { PageRefreshControl } from './PageRefreshControl';
import { renderScrollView } from './renderScrollView';
import { usePageInsets } from './usePageInsets';

export interface FlatListSafeAreaProps<Item>
  extends Omit<FlatListProps<Item>, 'data' | 'renderItem' | 'contentContainerStyle' | 'onEndReached' | 'onRefresh'> {
  ref?: Ref<FlatList<Item>>;
  data: readonly Item[];
  renderRow: (row: { index: number; item: Item }) => ReactNode;
  /** Height of each row, if all rows have the same. The list then doesn't measure them. */
  rowHeight?: number;
  contentContainerStyle?: { paddingTop?: number; paddingBottom?: number };
  /** If it is undefined when the user reaches the end, it is called as soon as it is set. */
  onEndReached?: () => void;
  /** Enables pull-to-refresh. */
  onRefresh?: () => void;
}

/** Virtualized list that fills a page. */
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
  const reachEnd = useOnEndReached(data.length, onEndReached);

  return (
    <ListRowsContext value={{ height, renderRow }}>
      <FlatList
        contentInsetAdjustmentBehavior="automatic"
        keyboardShouldPersistTaps="handled"
        windowSize={5}
        {...listProps}
        // `FlatList` can't change its number of columns, for example when the phone is rotated, so remount it.
        key={numColumns}
        numColumns={numColumns}
        data={data}
        onEndReached={reachEnd}
        renderScrollComponent={renderScrollView}
        {...(numColumns === 1
          ? { CellRendererComponent: ListRow, renderItem: null }
          : { renderItem: ({ index, item }) => <GridCell {...{ index, item, renderRow }} size={cellSize} /> })}
        {...(height && {
          getItemLayout: (_, index: number) => ({ length: height, offset: height * index, index }),
        })}
        ListEmptyComponent={ListEmptyComponent}
        // Exclude the footer from scroll anchoring. Otherwise, scrolling faster than rows are rendered would jump to
        // the end of each new page.
        ListFooterComponentStyle={noScrollAnchoringStyle}
        refreshControl={onRefresh && <PageRefreshControl refreshing={refreshing ?? false} onRefresh={onRefresh} />}
        contentContainerStyle={
          isEmpty
            ? [styles.empty, { paddingBottom: insets.end }]
            : { paddingTop, paddingBottom: paddingBottom + insets.end }
        }
        style={[styles.list, insets.sides]}
      />
    </ListRowsContext>
  );
}

/**
 * Returns the handler for the end of the list. `FlatList` reports the end only once for each length: if `onEndReached`
 * is undefined then, it is called as soon as it is set.
 */
function useOnEndReached(length: number, onEndReached: (() => void) | undefined) {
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

/** Props that all rows of a list share. */
const ListRowsContext = createContext<{
  height: number | undefined;
  // biome-ignore lint/suspicious/noExplicitAny: each list has its own type of items.
  renderRow: (row: { index: number; item: any }) => ReactNode;
}>({ height: undefined, renderRow: () => null });

/**
 * Row of a list with one column. `FlatList` calls `renderItem` for all visible rows every few pixels. This component
 * renders the rows instead, so that unchanged ones don't re-render.
 */
function ListRow<Item>({ index, item, style, onFocusCapture, onLayout }: CellRendererProps<Item>) {
  const { height, renderRow } = use(ListRowsContext);
  // In browsers, this prop is a new function on each render, but always does the same, so keep the first one.
  const [handleFocusCapture] = useState(() => onFocusCapture);
  return (
    <View {...{ onLayout, onFocusCapture: handleFocusCapture }} style={[style, { height }]}>
      <Row item={{ index, item }} render={renderRow} />
    </View>
  );
}

interface GridCellProps<Item> extends Pick<FlatListSafeAreaProps<Item>, 'renderRow'> {
  index: number;
  item: Item;
  size: ViewStyle;
}

/** Cell of a list with several columns. */
function GridCell<Item>({ index, item, size, renderRow }: GridCellProps<Item>) {
  return (
    <View style={size}>
      <Row item={{ index, item }} render={renderRow} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  /** Fills the visible height, so that the empty state can be centred. */
  empty: { flexGrow: 1 },
});
