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
  /** Tells the gallery the natural size, for its zoom. */
  onSize: (size: NaturalSize) => void;
}

/** A picture on a page of the viewer: all of it, never larger than it is. */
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
  /** Without touches of its own, which browsers take for dragging a file. */
  picture: { width: '100%', height: '100%', pointerEvents: 'none' },
});
