import { ImageRounded } from '@/ui/images/ImageRounded';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { scaleWithText } from '@/ui/theme/scaleWithText';

const LEAST_PAGE_WIDTH = 240;

/**
 * The picture at the left of a three-line row about something that was booked, joined or ordered. Where large texts leave
 * a word or less beside it, they have its room.
 */
export function useRowCover(url: string | null | undefined) {
  if (usePageWidth() < scaleWithText(LEAST_PAGE_WIDTH)) return {};
  return {
    iconLeftSize: 100,
    renderIconLeft: ({ size }: { size: number }) => <ImageRounded url={url} styleAspectRatio={2} styleWidth={size} />,
  };
}
