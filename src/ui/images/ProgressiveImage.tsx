import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { ImageLoader, type ImageLoaderProps } from './ImageLoader';

type ProgressiveImageProps = ImageLoaderProps &
  ({ onTap?: undefined } | { onTap: () => void /** What screen readers say. */; alt: string });

/** Every picture that comes from an address. */
export function ProgressiveImage({ onTap, ...props }: ProgressiveImageProps) {
  // A new address starts over, so that a slow picture fades in again.
  const address = typeof props.url === 'string' ? props.url : props.url?.uri;
  const image = <ImageLoader key={address} {...props} />;
  if (!onTap) return image;
  return (
    <TouchableRipple label={props.alt ?? null} onTap={() => onTap()} isRippleHidden>
      {image}
    </TouchableRipple>
  );
}
