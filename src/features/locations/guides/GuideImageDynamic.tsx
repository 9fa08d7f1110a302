import { useState } from 'react';
import type { NaturalSize } from '@/ui/images/ImageWithDimensions';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';

interface GuideImageDynamicProps {
  url: string;
  alt: string;
  onPress: (image: NaturalSize & { url: string }) => void;
}

/** An image from another website. Takes no space until it has loaded, because its size is unknown. */
export function GuideImageDynamic({ url, alt, onPress }: GuideImageDynamicProps) {
  const [size, setSize] = useState<NaturalSize>();
  return (
    <ProgressiveImage
      alt={alt}
      url={url}
      styleAspectRatio={size ? size.width / size.height : 1}
      styleMaxWidth={size?.width ?? 0}
      style={{ borderRadius: 8 }}
      onLoad={({ source: { width, height } }) => setSize({ width, height })}
      onTap={() => size && onPress({ url, ...size })}
    />
  );
}
