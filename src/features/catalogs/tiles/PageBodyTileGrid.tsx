import { type ReactElement, useContext } from 'react';
import { View } from 'react-native';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { getColumnCount } from '@/ui/pages/getGridCellWidth';
import { ScrollableFooterContext } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import type { CatalogDefinition } from '../catalog';
import { CatalogTile } from './CatalogTile';

interface PageBodyTileGridProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  items: Item[];
  /** Above the tiles. */
  header?: ReactElement;
  /** In place of the tiles, when there are none. */
  empty?: ReactElement;
  /** Leaves room at the end, so that the button hides no tile. */
  hasFloatingButton?: boolean;
}

/** A page made of a grid of tiles. Only the rows in sight, and near it, are drawn. */
export function PageBodyTileGrid<Item extends CatalogItem>({
  catalog,
  items,
  header,
  empty,
  hasFloatingButton = false,
}: PageBodyTileGridProps<Item>) {
  const { getGridMaxWidth, grid, gridPadding } = catalog.tiles;
  const pageWidth = usePageWidth();
  const columns = getColumnCount(pageWidth, gridPadding, scaleByFontScale(getGridMaxWidth(pageWidth)));
  const padding = { paddingHorizontal: gridPadding };

  return (
    <FlatListSafeArea
      data={items}
      numColumns={columns}
      // A list of one column has no rows that could be padded.
      columnWrapperStyle={columns > 1 ? padding : undefined}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      ListFooterComponent={useContext(ScrollableFooterContext)}
      contentContainerStyle={{ paddingTop: header ? 0 : 8, paddingBottom: hasFloatingButton ? TILES_FAB_CLEARANCE : 8 }}
      renderRow={({ item }) => (
        <View style={columns === 1 && padding}>
          <CatalogTile catalog={catalog} item={item} look={grid} width={(pageWidth - 2 * gridPadding) / columns} />
        </View>
      )}
    />
  );
}

/** Below a list that a floating button lies over. */
export const TILES_FAB_CLEARANCE = 72;
