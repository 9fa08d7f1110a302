import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

interface FilmLoopProps {
  url: string;
  isPlaying: boolean;
}

/** A silent video among texts and pictures, that fills the box around it and starts over at its end. */
export function FilmLoop({ url, isPlaying }: FilmLoopProps) {
  const player = useVideoPlayer(url, (created) => {
    created.loop = true;
    created.muted = true;
  });

  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);

  return (
    <VideoView
      player={player}
      contentFit="cover"
      nativeControls={false}
      surfaceType="textureView"
      style={styles.film}
    />
  );
}

const styles = StyleSheet.create({
  film: { width: '100%', height: '100%' },
});
