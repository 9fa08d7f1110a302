import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

interface VideoCoverProps {
  url: string;
  isPlaying?: boolean;
  isMuted?: boolean;
}

/** A video that plays over and over, and fills the frame that it stands in. A tap on it belongs to the frame. */
export function VideoCover({ url, isPlaying = true, isMuted = true }: VideoCoverProps) {
  const player = useVideoPlayer(url, (created) => {
    created.loop = true;
    created.muted = isMuted;
  });

  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);

  return <VideoView player={player} contentFit="cover" nativeControls={false} playsInline style={styles.video} />;
}

const styles = StyleSheet.create({
  video: { width: '100%', height: '100%', pointerEvents: 'none' },
});
