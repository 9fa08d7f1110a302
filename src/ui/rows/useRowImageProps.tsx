import { ImageRounded } from '@/ui/images/ImageRounded';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

const MIN_PAGE_WIDTH = 240;

/**
 * Returns props for an image on the left of a three-line row, such as a booking. With a large font scale there is no
 * image on narrow pages, because it would leave too little room for the texts.
 */
export function useRowImageProps(url: string | null | undefined) {
  if (usePageWidth() < scaleByFontScale(MIN_PAGE_WIDTH)) return {};
  return {
    iconLeftSize: 100,
    renderIconLeft: ({ size }: { size: number }) => <ImageRounded url={url} styleAspectRatio={2} styleWidth={size} />,
  };
}
