import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { PageRefreshControl } from '@/ui/pages/PageRefreshControl';
import { usePageInsets } from '@/ui/pages/usePageInsets';
import { Indentation } from '@/ui/rows/Indentation';
import { Row } from '@/ui/rows/Rows';
import { scaleWithText } from '@/ui/theme/scaleWithText';
import { SectionHeader } from './SectionHeader';

interface SectionGroupFlatListProps<Item>
  extends Omit<
    FlatListProps<Item>,
    'data' | 'renderItem' | 'getItemLayout' | 'contentContainerStyle' | 'ListHeaderComponent' | 'onRefresh'
  > {
  items: readonly Item[];
  renderRow: (row: { index: number; item: Item }) => ReactElement | null;
  /** Of every row, at the usual text size: the list never measures any. */
  rowHeight: number;
  /** A title above the rows. */
  header?: string;
  /** Above the rows and their title. */
  ListHeaderComponent?: ReactElement | null;
  /** Room below the last row for what floats over the list. */
  contentContainerStylePaddingBottom?: number;
  /** Makes the list refresh when it is pulled down. */
  onRefresh?: () => void;
}

/** A page made of one long list. Only what is on the screen, or near it, is drawn. */
export function SectionGroupFlatList<Item>({
  items,
  renderRow,
  rowHeight,
  header,
  ListHeaderComponent,
  ListEmptyComponent,
  contentContainerStylePaddingBottom = 0,
  onRefresh,
  refreshing = false,
  ...listProps
}: SectionGroupFlatListProps<Item>) {
  const frame = useSafeAreaFrame();
  const insets = usePageInsets();
  const height = scaleWithText(rowHeight);
  const isEmpty = items.length === 0 && Boolean(ListEmptyComponent);

  return (
    <FlatList
      contentInsetAdjustmentBehavior="automatic"
      keyboardShouldPersistTaps="handled"
      initialNumToRender={Math.ceil(frame.height / height)}
      windowSize={5}
      {...listProps}
      data={items}
      renderItem={({ index, item }) => <ListRow index={index} item={item} height={height} renderRow={renderRow} />}
      getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
      ListHeaderComponent={
        <>
          {ListHeaderComponent}
          {header && (
            <Indentation value>
              <SectionHeader label={header} />
            </Indentation>
          )}
        </>
      }
      ListEmptyComponent={ListEmptyComponent}
      refreshControl={onRefresh && <PageRefreshControl refreshing={refreshing ?? false} onRefresh={onRefresh} />}
      contentContainerStyle={
        isEmpty
          ? [styles.empty, { paddingBottom: insets.end }]
          : { paddingTop: header ? 0 : 4, paddingBottom: 16 + contentContainerStylePaddingBottom + insets.end }
      }
      style={[styles.list, insets.sides]}
    />
  );
}

interface ListRowProps<Item> extends Pick<SectionGroupFlatListProps<Item>, 'renderRow'> {
  index: number;
  item: Item;
  height: number;
}

/** The list asks for all rows in sight again at every few pixels: a component of its own draws each of them once. */
function ListRow<Item>({ index, item, height, renderRow }: ListRowProps<Item>) {
  return (
    <View style={[styles.row, { height }]}>
      <Row render={() => renderRow({ index, item })} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { width: '100%' },
  /** The empty state has the whole of the visible list to centre itself in. */
  empty: { flexGrow: 1 },
});
