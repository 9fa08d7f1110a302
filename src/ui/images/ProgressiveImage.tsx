import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { ImageLoader, type ImageLoaderProps } from './ImageLoader';

type ProgressiveImageProps = ImageLoaderProps &
  ({ onTap?: undefined } | { onTap: () => void /** What screen readers say. */; alt: string });

/** Every picture that comes from an address. */
export function ProgressiveImage({ onTap, ...props }: ProgressiveImageProps) {
  // A new address starts over, so that a slow picture fades in again.
  const address = typeof props.url === 'string' ? props.url : props.url?.uri;
  if (!onTap) return <ImageLoader key={address} {...props} />;

  const { alt, styleMaxWidth: maxWidth, styleWidth: width = '100%' } = props;
  return (
    <TouchableRipple label={alt ?? null} onTap={() => onTap()} isRippleHidden style={{ maxWidth, width }}>
      <ImageLoader key={address} {...props} styleWidth="100%" />
    </TouchableRipple>
  );
}
