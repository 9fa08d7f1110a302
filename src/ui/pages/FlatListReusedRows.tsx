import { Row } from '@/ui/rows/Rows';
import { FlatListSafeArea, type FlatListSafeAreaProps } from './FlatListSafeArea';

interface FlatListReusedRowsProps<Item>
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
 * So many rows come and go together. A list looks at each thing that it has drawn whenever it draws more: the fewer there
 * are, the more lightly it scrolls.
 */
const GROUP_LENGTH = 4;

/** A list whose rows are places: whatever comes to stand there, they stay. */
export function FlatListReusedRows<Item>({
  data,
  initialNumToRender,
  renderRow,
  rowHeight,
  ...listProps
}: FlatListReusedRowsProps<Item>) {
  const groups = Array.from({ length: Math.ceil(data.length / GROUP_LENGTH) }, (_, group) =>
    data.slice(group * GROUP_LENGTH, (group + 1) * GROUP_LENGTH),
  );

  return (
    <FlatListSafeArea
      {...listProps}
      data={groups}
      initialNumToRender={Math.ceil(initialNumToRender / GROUP_LENGTH)}
      maxToRenderPerBatch={3}
      keyExtractor={(_, group) => String(group)}
      getItemLayout={(_, group) => ({
        length: rowHeight * (groups[group]?.length ?? 0),
        offset: rowHeight * GROUP_LENGTH * group,
        index: group,
      })}
      renderRow={({ index: group, item: items }) =>
        items.map((item, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: whatever stands there.
          <PlacedRow key={place} index={group * GROUP_LENGTH + place} item={item} renderRow={renderRow} />
        ))
      }
    />
  );
}

interface PlacedRowProps<Item> extends Pick<FlatListSafeAreaProps<Item>, 'renderRow'> {
  index: number;
  item: Item;
}

/** Draws a row anew only when something else stands there. */
const PlacedRow = <Item,>({ index, item, renderRow }: PlacedRowProps<Item>) => (
  <Row item={{ index, item }} render={renderRow} />
);
