import { StyleSheet } from 'react-native';
import type { ImageLoaderProps } from './ImageLoader';
import { ProgressiveImage } from './ProgressiveImage';

/** Small cover image in a row. */
export function ImageRounded(props: Omit<ImageLoaderProps, 'style'>) {
  return <ProgressiveImage {...props} style={styles.image} />;
}

const styles = StyleSheet.create({
  image: { borderRadius: 4 },
});
