import { Image, type ImageSource } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useImageRetry } from './useImageRetry';

export interface NaturalSize {
  width: number;
  height: number;
}

interface ImageWithDimensionsProps {
  item: { url?: string | ImageSource };
  /** Called with the natural size of the image, which the zoom depends on. */
  onSize: (size: NaturalSize) => void;
}

/** An image in the full-screen viewer. Fits the screen, but is never larger than its natural size. */
export function ImageWithDimensions({ item, onSize }: ImageWithDimensionsProps) {
  const [size, setSize] = useState<NaturalSize>();
  const { attempt, onError } = useImageRetry();

  return (
    <View style={styles.page}>
      <Image
        key={attempt}
        source={item.url}
        contentFit="contain"
        onError={onError}
        onLoad={({ source: { width, height } }) => {
          setSize({ width, height });
          onSize({ width, height });
        }}
        style={[styles.picture, { maxWidth: size?.width, maxHeight: size?.height, opacity: size ? 1 : 0 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  /** Ignores touches, because browsers would otherwise start to drag the image file. */
  picture: { width: '100%', height: '100%', pointerEvents: 'none' },
});
