import { PhotoPlaceholder } from '@/ui/images/PhotoPlaceholder';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';

interface ButtonPhotoProps {
  /** Whom or what the photo shows. Their name stands beside it, so that screen readers need not say it twice. */
  label?: string;
  photoUrl?: string;
  size: number;
}

export function ButtonPhoto({ label, photoUrl, size }: ButtonPhotoProps) {
  if (!photoUrl) return <PhotoPlaceholder label={label} size={size} />;
  return <ProgressiveImage url={photoUrl} styleAspectRatio={1} styleWidth={size} style={{ borderRadius: size / 2 }} />;
}
