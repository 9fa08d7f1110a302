import { StyleSheet, View } from 'react-native';
import type { ImageSelected } from '@/platform/photos/types';
import { Spinner } from '@/ui/images/Spinner';
import { MediaThumbnail } from '@/ui/photos/MediaThumbnail';

/** The image or video that is being sent as a comment. */
export function UploadingMedia({ base64, file: { type, uri } }: ImageSelected) {
  return (
    <View style={styles.row}>
      <MediaThumbnail url={base64 ?? uri} mime={type}>
        <View style={styles.shade}>
          <Spinner color="#ffffff" />
        </View>
      </MediaThumbnail>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: 8 },
  shade: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: '#00000099' },
});
