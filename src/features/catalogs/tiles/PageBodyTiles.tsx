import { type ReactElement, useContext } from 'react';
import { View } from 'react-native';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { getColumns } from '@/ui/pages/gridCellWidth';
import { ScrollingFootContext } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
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
  const columns = getColumns(pageWidth, gridPadding, scaleWithText(getGridMaxWidth(pageWidth)));
  const padding = { paddingHorizontal: gridPadding };

  return (
    <FlatListSafeArea
      data={items}
      numColumns={columns}
      // A list of one column has no rows that could be padded.
      columnWrapperStyle={columns > 1 ? padding : undefined}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      ListFooterComponent={useContext(ScrollingFootContext)}
      contentContainerStyle={{ paddingTop: header ? 0 : 8, paddingBottom: hasFloatingButton ? ROOM_FOR_BUTTON : 8 }}
      renderRow={({ item }) => (
        <View style={columns === 1 && padding}>
          <CatalogTile catalog={catalog} item={item} look={grid} width={(pageWidth - 2 * gridPadding) / columns} />
        </View>
      )}
    />
  );
}

/** Below a list that a floating button lies over. */
export const ROOM_FOR_BUTTON = 72;
