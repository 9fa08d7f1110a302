import { StyleSheet } from 'react-native';
import type { ImageLoaderProps } from './ImageLoader';
import { ProgressiveImage } from './ProgressiveImage';

/** The small cover picture of rows. */
export function ImageRounded(props: Omit<ImageLoaderProps, 'style'>) {
  return <ProgressiveImage {...props} style={styles.image} />;
}

const styles = StyleSheet.create({
  image: { borderRadius: 4 },
});
