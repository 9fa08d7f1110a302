import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isVideoMime } from '@/data/records/files';
import { LoopingVideo } from '@/ui/images/LoopingVideo';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';

interface MediaThumbnailProps {
  url?: string;
  mime?: string;
  /** Rendered on top of the image. */
  children: ReactNode;
}

/** Thumbnail of an image or video that is being uploaded. */
export function MediaThumbnail({ url, mime, children }: MediaThumbnailProps) {
  return (
    <CardViewAndroid style={styles.tile}>
      {isVideoMime(mime) && url ? (
        <LoopingVideo url={url} />
      ) : (
        <ProgressiveImage url={url} styleWidth={TILE_SIZE} styleHeight={TILE_SIZE} />
      )}
      {children}
    </CardViewAndroid>
  );
}

const TILE_SIZE = 80;

const styles = StyleSheet.create({ tile: { width: TILE_SIZE, height: TILE_SIZE, marginHorizontal: 4 } });
