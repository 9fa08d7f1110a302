import { Image, type ImageProps, type ImageSource } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { type DimensionValue, type ImageStyle, type StyleProp, View } from 'react-native';
import placeholderPicture from '@/resources/placeholder-1600x800.png';
import { useImageRetry } from './useImageRetry';

export interface ImageLoaderProps
  extends Omit<ImageProps, 'source' | 'placeholder' | 'contentFit' | 'style' | 'onError'> {
  /** Accessibility label. Leave it out if a name next to the image says the same. */
  alt?: string;
  /** An HTTP or data URL, or a source of expo-image. */
  url?: string | ImageSource | null;
  /** Shown if there is no `url`. */
  placeholder?: ImageProps['source'];
  resizeMode?: 'cover' | 'contain';
  styleAspectRatio?: number;
  styleHeight?: number;
  styleMaxWidth?: number;
  styleWidth?: DimensionValue;
  style?: StyleProp<ImageStyle>;
}

/** Renders an image. Fades it in if it takes longer than 100 ms to load. */
export function ImageLoader({
  url,
  placeholder = placeholderPicture,
  resizeMode = 'cover',
  styleAspectRatio: aspectRatio,
  styleHeight: height,
  styleMaxWidth: maxWidth,
  styleWidth: width = '100%',
  style,
  alt = '',
  onLoad,
  ...imageProps
}: ImageLoaderProps) {
  const { fadeMilliseconds, handleLoad } = useFadeInIfSlow(typeof url === 'string' && !url.startsWith('data:image'));
  const { attempt, onError } = useImageRetry();
  const source = url ?? placeholder;
  const size: ImageStyle = { aspectRatio, height, maxWidth, width };

  if (source === null) return <View style={[size, style]} />;
  return (
    <Image
      key={attempt}
      {...imageProps}
      onError={onError}
      onLoad={(event) => {
        handleLoad();
        onLoad?.(event);
      }}
      accessibilityLabel={alt}
      source={source}
      contentFit={resizeMode}
      transition={fadeMilliseconds}
      style={[size, style]}
    />
  );
}

function useFadeInIfSlow(isRemote: boolean) {
  const [fadeMilliseconds, setFadeMilliseconds] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!isRemote) return undefined;
    timer.current = setTimeout(() => setFadeMilliseconds(1000), 100);
    return () => clearTimeout(timer.current);
  }, [isRemote]);

  // Don't reset `fadeMilliseconds` after the image has loaded: the update costs time, and makes iOS load the image
  // again.
  return { fadeMilliseconds, handleLoad: () => clearTimeout(timer.current) };
}
