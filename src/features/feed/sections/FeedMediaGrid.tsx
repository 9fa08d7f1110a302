import { StyleSheet, Text, View } from 'react-native';
import type { Media } from '@/data/records/media';
import { MediaButton } from '@/ui/images/MediaButton';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { FEED_ACTIVITY_PADDING_HORIZONTAL } from './feedSizes';

interface FeedMediaGridProps {
  media: Media[];
  /** Called with the index of the image or video. */
  onTap: (selectedIndex: number) => void;
}

/** The rows of the grid by number of tiles, with the aspect ratio of each tile. */
const gridLayouts = [
  [],
  [[1]],
  [[1 / 2, 1 / 2]],
  [[10 / 7], [5 / 3, 5 / 3]],
  [[10 / 7], [10 / 9, 10 / 9, 10 / 9]],
  [
    [5 / 7, 5 / 7],
    [10 / 9, 10 / 9, 10 / 9],
  ],
];
const MAX_TILES = gridLayouts.length - 1;

function getTiles(media: Media[]) {
  const [top = [], bottom = []] = gridLayouts[Math.min(media.length, MAX_TILES)] ?? [];
  return [
    top.map((aspectRatio, index) => ({ aspectRatio, index })),
    bottom.map((aspectRatio, index) => ({ aspectRatio, index: top.length + index })),
  ].filter((row) => row.length > 0);
}

/** Shows the images and videos of a post in a square grid. A single one keeps its aspect ratio. */
export function FeedMediaGrid({ media, onTap }: FeedMediaGridProps) {
  const [single] = media;
  if (!single) return null;

  const isSingle = media.length === 1;

  return (
    <View style={styles.container}>
      <View style={[styles.grid, isSingle && { maxWidth: single.width }]}>
        {getTiles(media).map((row) => (
          <View key={row[0]?.index} style={styles.row}>
            {row.map(({ aspectRatio, index }) => (
              <MediaButton
                key={index}
                item={media[index]}
                styleAspectRatio={isSingle ? undefined : aspectRatio}
                onTap={() => onTap(index)}
                style={styles.tile}
              >
                {index === MAX_TILES - 1 && media.length > MAX_TILES && (
                  <View style={styles.veil}>
                    <Text numberOfLines={1} style={styles.count}>
                      +{media.length - MAX_TILES}
                    </Text>
                  </View>
                )}
              </MediaButton>
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

const GAP = 2;

const styles = StyleSheet.create({
  container: { alignItems: 'center', paddingHorizontal: FEED_ACTIVITY_PADDING_HORIZONTAL, paddingVertical: 4 },
  grid: { width: '100%', gap: GAP },
  row: { flexDirection: 'row', gap: GAP },
  tile: { flex: 1 },
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000099' },
  count: { ...fontMaterialStyles.textAppearanceBodyLarge, color: '#ffffff' },
});
