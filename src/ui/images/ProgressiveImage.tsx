import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { ImageLoader, type ImageLoaderProps } from './ImageLoader';

type ProgressiveImageProps = ImageLoaderProps & ({ onTap?: undefined } | { onTap: () => void; alt: string });

/** An image from a URL. Tappable if it has `onTap`. */
export function ProgressiveImage({ onTap, ...props }: ProgressiveImageProps) {
  // Remount the image when its URL changes, so that it fades in again if it loads slowly.
  const address = typeof props.url === 'string' ? props.url : props.url?.uri;
  if (!onTap) return <ImageLoader key={address} {...props} />;

  const { alt, styleMaxWidth: maxWidth, styleWidth: width = '100%' } = props;
  return (
    <TouchableRipple label={alt ?? null} onTap={() => onTap()} isRippleHidden style={{ maxWidth, width }}>
      <ImageLoader key={address} {...props} styleWidth="100%" />
    </TouchableRipple>
  );
}
