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
  header?: ReactElement;
  /** Shown instead of the tiles if there are none. */
  empty?: ReactElement;
  /** Whether the page has a floating action button. Adds padding, so that it doesn't cover the last tile. */
  hasFloatingButton?: boolean;
}

/** A page with a virtualized grid of tiles. */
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
      // `columnWrapperStyle` doesn't work with a single column.
      columnWrapperStyle={columns > 1 ? padding : undefined}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      ListFooterComponent={useContext(ScrollableFooterContext)}
      contentContainerStyle={{ paddingTop: header ? 0 : 8, paddingBottom: hasFloatingButton ? TILES_FAB_CLEARANCE : 8 }}
      renderRow={({ item }) => (
        <View style={columns === 1 && padding}>
          <CatalogTile catalog={catalog} item={item} tileStyle={grid} width={(pageWidth - 2 * gridPadding) / columns} />
        </View>
      )}
    />
  );
}

/** Padding below a list that is partly covered by a floating action button. */
export const TILES_FAB_CLEARANCE = 72;
