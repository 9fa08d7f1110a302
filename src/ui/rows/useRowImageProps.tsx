import { ImageRounded } from '@/ui/images/ImageRounded';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

const MIN_PAGE_WIDTH = 240;

/**
 * The picture at the left of a three-line row about something that was booked, joined or ordered. Where large texts leave
 * a word or less beside it, they have its room.
 */
export function useRowImageProps(url: string | null | undefined) {
  if (usePageWidth() < scaleByFontScale(MIN_PAGE_WIDTH)) return {};
  return {
    iconLeftSize: 100,
    renderIconLeft: ({ size }: { size: number }) => <ImageRounded url={url} styleAspectRatio={2} styleWidth={size} />,
  };
}
