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
  const reachEnd = useOnEndReached(data.length, onEndReached);

  return (
    <ListRowsContext value={{ height, renderRow }}>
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
        renderScrollComponent={renderScrollView}
        {...(numColumns === 1
          ? { CellRendererComponent: ListRow, renderItem: null }
          : { renderItem: ({ index, item }) => <GridCell {...{ index, item, renderRow }} size={cellSize} /> })}
        {...(height && {
          getItemLayout: (_, index: number) => ({ length: height, offset: height * index, index }),
        })}
        ListEmptyComponent={ListEmptyComponent}
        // Else it would take whoever is faster than the rows along to the end of each further page.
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

/** The end of a list is told once for each length, also when nothing can be asked for just then. */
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

/** What the rows of a list have in common. */
const ListRowsContext = createContext<{
  height: number | undefined;
  // biome-ignore lint/suspicious/noExplicitAny: each list has items of its own.
  renderRow: (row: { index: number; item: any }) => ReactNode;
}>({ height: undefined, renderRow: () => null });

/**
 * A row of a list with one column. The list asks for all rows in sight again at every few pixels. They are drawn by this
 * component and not by the list, so that those which are there already stay as they are.
 */
function ListRow<Item>({ index, item, style, onFocusCapture, onLayout }: CellRendererProps<Item>) {
  const { height, renderRow } = use(ListRowsContext);
  // Browsers get another one each time, which does the same.
  const [tellFocus] = useState(() => onFocusCapture);
  return (
    <View {...{ onLayout, onFocusCapture: tellFocus }} style={[style, { height }]}>
      <Row item={{ index, item }} render={renderRow} />
    </View>
  );
}

interface GridCellProps<Item> extends Pick<FlatListSafeAreaProps<Item>, 'renderRow'> {
  index: number;
  item: Item;
  size: ViewStyle;
}

/** One of several things beside each other. */
function GridCell<Item>({ index, item, size, renderRow }: GridCellProps<Item>) {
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
