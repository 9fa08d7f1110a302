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
 * A video without controls that fills the box around it, and plays over and over, without sound, while somebody can see
 * it, unless they want less motion. A tap on it belongs to the box.
 */
export function LoopingVideo({ url, isPaused = false }: LoopingVideoProps) {
  const frame = useRef<View>(null);
  const isMotionReduced = reducedMotion.useValue();
  const isPlaying = useIsInView(frame) && !isPaused && !isMotionReduced;
  // Android would fetch the film again for every round.
  const player = useVideoPlayer({ uri: url, useCaching: true }, (created) => {
    created.loop = true;
    created.muted = true;
    // A phone may lock itself beside a picture that moves.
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
