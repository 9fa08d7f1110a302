import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { reducedMotion } from '@/ui/device/reducedMotion';
import { useIsInView } from './useIsInView';

interface LoopingVideoProps {
  url: string;
  isPaused?: boolean;
}

/**
 * A muted, looping video without controls that fills its parent. Plays only while it is visible, and never with reduced
 * motion. Taps go to the parent.
 */
export function LoopingVideo({ url, isPaused = false }: LoopingVideoProps) {
  const frame = useRef<View>(null);
  const isMotionReduced = reducedMotion.useValue();
  const isPlaying = useIsInView(frame) && !isPaused && !isMotionReduced;
  // Without the cache, Android would download the video again for each loop.
  const player = useVideoPlayer({ uri: url, useCaching: true }, (created) => {
    created.loop = true;
    created.muted = true;
    // Don't keep the screen on for a decorative video.
    created.keepScreenOnWhilePlaying = false;
  });

  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);

  return (
    <View ref={frame} collapsable={false} style={styles.frame}>
      <VideoView
        player={player}
        contentFit="cover"
        nativeControls={false}
        playsInline
        surfaceType="textureView"
        style={styles.film}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', height: '100%', pointerEvents: 'none' },
  film: { width: '100%', height: '100%' },
});
