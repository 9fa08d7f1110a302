import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet } from 'react-native';
import type { useMediaUploads } from '@/data/hooks/useMediaUploads';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { useMediaPicker } from '@/ui/device/useMediaPicker';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { MediaTile } from '@/ui/photos/MediaTile';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { FEED_IMAGE_MAX_HEIGHT, FEED_IMAGE_MAX_WIDTH } from './feedSizes';

interface MediaListProps {
  uploads: ReturnType<typeof useMediaUploads>;
}

/** The images and videos of a post that is being edited, preceded by buttons to add more. */
export function MediaList({ uploads }: MediaListProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const picker = useMediaPicker({
    imageMaxWidth: FEED_IMAGE_MAX_WIDTH,
    imageMaxHeight: FEED_IMAGE_MAX_HEIGHT,
    multiple: true,
  });
  const sources = [
    {
      icon: 'photo-camera',
      label: intl.formatMessage({ defaultMessage: 'Take Photo' }),
      onTap: () => picker.openCamera(uploads.add),
    },
    {
      icon: 'photo-library',
      label: intl.formatMessage({ defaultMessage: 'Choose Photo or Video' }),
      onTap: () => picker.openLibrary(uploads.add),
    },
  ] as const;

  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
      style={styles.strip}
    >
      {sources.map(({ icon, label, onTap }) => (
        <CardViewAndroid key={icon} style={styles.tile}>
          <TouchableRipple label={label} color={theme.onSurface} onTap={onTap} style={styles.source}>
            <MaterialIcon name={icon} size={ACTION_ICON_SIZE_ANDROID} color={theme.onSurface} />
          </TouchableRipple>
        </CardViewAndroid>
      ))}
      {uploads.items.map((item) => (
        <MediaTile key={item.id} item={item} uploads={uploads} />
      ))}
    </ScrollView>
  );
}

const TILE_SIZE = 80;

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginTop: 4, marginBottom: 8 },
  row: { paddingHorizontal: 12, paddingVertical: 4 },
  tile: { width: TILE_SIZE, height: TILE_SIZE, marginHorizontal: 4 },
  source: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
