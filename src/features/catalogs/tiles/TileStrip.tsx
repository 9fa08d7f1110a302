import { FlatList, View } from 'react-native';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { renderScrollView } from '@/ui/pages/renderScrollView';
import { Row } from '@/ui/rows/Rows';
import type { CatalogDefinition } from '../catalog';
import { CatalogTile } from './CatalogTile';
import type { TileStyle } from './tileStyle';

interface TileStripProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  items: Item[];
  tileStyle: TileStyle;
  /** Width of a tile, including its margins. */
  itemWidth: number;
  /** Whether scrolling snaps to the start of a tile. */
  isSnapping?: boolean;
}

/** A virtualized horizontal list of tiles. */
export function TileStrip<Item extends CatalogItem>({ items, itemWidth, isSnapping, ...tile }: TileStripProps<Item>) {
  const pageWidth = usePageWidth();
  const renderTile = (item: Item) => <CatalogTile {...tile} item={item} width={itemWidth} />;
  return (
    <FlatList
      horizontal
      renderScrollComponent={renderScrollView}
      data={items}
      renderItem={({ item }) => (
        <View style={{ width: itemWidth }}>
          <Row item={item} render={renderTile} />
        </View>
      )}
      getItemLayout={(_, index) => ({ length: itemWidth, offset: itemWidth * index, index })}
      initialNumToRender={Math.ceil(pageWidth / itemWidth)}
      windowSize={3}
      showsHorizontalScrollIndicator={false}
      snapToOffsets={isSnapping ? items.map((_, index) => itemWidth * index) : undefined}
      decelerationRate={isSnapping ? 'fast' : 'normal'}
      contentContainerStyle={{ paddingHorizontal: TILES_PADDING }}
    />
  );
}

/** Padding before the first and after the last tile. */
export const TILES_PADDING = 12;
