import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { isVideoMime } from '@/data/helpers/files';
import type { Media } from '@/data/records/media';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { FilmLoop } from '@/ui/images/FilmLoop';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';

interface MediaButtonProps {
  item: Media | undefined;
  styleAspectRatio: number;
  /** How many more there are than the grid shows. */
  hiddenCount: number;
  isPlaying: boolean;
  onTap: () => void;
}

/** A picture or film in the grid of a post. */
export function MediaButton({ item, styleAspectRatio, hiddenCount, isPlaying, onTap }: MediaButtonProps) {
  const intl = useIntl();
  const isFilm = isVideoMime(item?.mime);
  const label = isFilm
    ? intl.formatMessage({ defaultMessage: 'Video' })
    : intl.formatMessage({ defaultMessage: 'Photo' });

  return (
    <View style={styles.tile}>
      <TouchableRipple label={label} isRippleHidden onTap={onTap}>
        {isFilm && item?.url ? (
          <View style={{ aspectRatio: styleAspectRatio }}>
            <FilmLoop url={item.url} isPlaying={isPlaying} />
          </View>
        ) : (
          <ProgressiveImage url={item?.url} styleAspectRatio={styleAspectRatio} />
        )}
        {hiddenCount > 0 && (
          <View style={styles.veil}>
            <Text numberOfLines={1} style={styles.count}>
              +{hiddenCount}
            </Text>
          </View>
        )}
      </TouchableRipple>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { flex: 1, borderRadius: 12, overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000099' },
  count: { ...fontMaterialStyles.textAppearanceBodyLarge, color: '#ffffff' },
});
