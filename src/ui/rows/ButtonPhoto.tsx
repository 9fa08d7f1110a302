import { PhotoPlaceholder } from '@/ui/images/PhotoPlaceholder';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';

interface ButtonPhotoProps {
  /** Name for the placeholder. Not used as an accessibility label, because the row already contains the name. */
  label?: string;
  photoUrl?: string;
  size: number;
}

export function ButtonPhoto({ label, photoUrl, size }: ButtonPhotoProps) {
  if (!photoUrl) return <PhotoPlaceholder label={label} size={size} />;
  return <ProgressiveImage url={photoUrl} styleAspectRatio={1} styleWidth={size} style={{ borderRadius: size / 2 }} />;
}
