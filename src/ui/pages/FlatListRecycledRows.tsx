import { Row } from '@/ui/rows/Rows';
import { FlatListSafeArea, type FlatListSafeAreaProps } from './FlatListSafeArea';

interface FlatListRecycledRowsProps<Item>
  extends Pick<FlatListSafeAreaProps<Item>, 'data' | 'renderRow'>,
    Pick<
      FlatListSafeAreaProps<Item[]>,
      | 'contentContainerStyle'
      | 'keyboardDismissMode'
      | 'ListEmptyComponent'
      | 'ListFooterComponent'
      | 'ListHeaderComponent'
      | 'onRefresh'
      | 'refreshing'
    > {
  initialNumToRender: number;
  rowHeight: number;
}

/**
 * Number of rows in each list item. `FlatList` checks all of its rendered items whenever it renders more, so fewer
 * items scroll more smoothly.
 */
const ROWS_PER_GROUP = 4;

/** List that reuses its rows by position: when the items change, the rows are updated instead of remounted. */
export function FlatListRecycledRows<Item>({
  data,
  initialNumToRender,
  renderRow,
  rowHeight,
  ...listProps
}: FlatListRecycledRowsProps<Item>) {
  const groups = Array.from({ length: Math.ceil(data.length / ROWS_PER_GROUP) }, (_, group) =>
    data.slice(group * ROWS_PER_GROUP, (group + 1) * ROWS_PER_GROUP),
  );

  return (
    <FlatListSafeArea
      {...listProps}
      data={groups}
      initialNumToRender={Math.ceil(initialNumToRender / ROWS_PER_GROUP)}
      maxToRenderPerBatch={3}
      keyExtractor={(_, group) => String(group)}
      getItemLayout={(_, group) => ({
        length: rowHeight * (groups[group]?.length ?? 0),
        offset: rowHeight * ROWS_PER_GROUP * group,
        index: group,
      })}
      renderRow={({ index: group, item: items }) =>
        items.map((item, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows are reused by position.
          <RecycledRow key={place} index={group * ROWS_PER_GROUP + place} item={item} renderRow={renderRow} />
        ))
      }
    />
  );
}

interface RecycledRowProps<Item> extends Pick<FlatListSafeAreaProps<Item>, 'renderRow'> {
  index: number;
  item: Item;
}

/** Re-renders only if it shows another item. */
const RecycledRow = <Item,>({ index, item, renderRow }: RecycledRowProps<Item>) => (
  <Row item={{ index, item }} render={renderRow} />
);
