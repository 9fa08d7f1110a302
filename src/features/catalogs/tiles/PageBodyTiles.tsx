import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { getGridColumns } from '@/ui/pages/gridCellWidth';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { scaleWithText } from '@/ui/theme/scaleWithText';
import type { Catalog } from '../catalog';
import { CatalogTile } from './CatalogTile';

interface PageBodyTilesProps<Item extends CatalogItem> {
  catalog: Catalog<Item>;
  items: Item[];
  /** Above the tiles. */
  header?: ReactElement;
  /** In place of the tiles, when there are none. */
  empty?: ReactElement;
  /** Leaves room at the end, so that the button hides no tile. */
  hasFloatingButton?: boolean;
}

/** A page made of a grid of tiles. Only the rows in sight, and near it, are drawn. */
export function PageBodyTiles<Item extends CatalogItem>({
  catalog,
  items,
  header,
  empty,
  hasFloatingButton = false,
}: PageBodyTilesProps<Item>) {
  const { getGridMaxWidth, grid, gridPadding } = catalog.tiles;
  const pageWidth = usePageWidth();
  const columns = getGridColumns(pageWidth, gridPadding, scaleWithText(getGridMaxWidth(pageWidth)));
  const width = (pageWidth - 2 * gridPadding) / columns;
  const rows = Array.from({ length: Math.ceil(items.length / columns) }, (_, index) =>
    items.slice(index * columns, (index + 1) * columns),
  );

  return (
    <SectionGroupFlatList
      items={rows}
      keyExtractor={([first]) => first?.id ?? ''}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      contentContainerStylePaddingBottom={hasFloatingButton ? ROOM_FOR_BUTTON : 0}
      renderRow={({ item: row }) => (
        <View style={[styles.row, { paddingHorizontal: gridPadding }]}>
          {row.map((item) => (
            <View key={item.id} style={{ width }}>
              <CatalogTile catalog={catalog} item={item} look={grid} width={width} />
            </View>
          ))}
        </View>
      )}
    />
  );
}

/** Below a list that a floating button lies over. */
export const ROOM_FOR_BUTTON = 56;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
