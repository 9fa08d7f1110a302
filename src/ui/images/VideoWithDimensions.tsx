import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { NaturalSize } from './ImageWithDimensions';

interface VideoWithDimensionsProps {
  item: { url: string };
  isPlaying: boolean;
  /**
   * Called with the natural size of the video, which the zoom depends on. Not called in browsers, where expo-video
   * doesn't provide the size.
   */
  onSize: (size: NaturalSize) => void;
}

/** A video in the full-screen viewer. */
export function VideoWithDimensions({ item, isPlaying, onSize }: VideoWithDimensionsProps) {
  const player = useVideoPlayer(item.url, (created) => {
    created.loop = true;
  });

  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);

  return (
    <VideoView
      player={player}
      contentFit="contain"
      nativeControls
      onFirstFrameRender={() => {
        if (player.videoTrack) onSize(player.videoTrack.size);
      }}
      style={styles.video}
    />
  );
}

const styles = StyleSheet.create({
  video: { width: '100%', height: '100%' },
});
