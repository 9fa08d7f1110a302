import { ImageRounded } from '@/ui/images/ImageRounded';

/** The picture at the left of a three-line row about something that was booked, joined or ordered. */
export const getRowCover = (url: string | null | undefined) => ({
  iconLeftSize: 100,
  renderIconLeft: ({ size }: { size: number }) => <ImageRounded url={url} styleAspectRatio={2} styleWidth={size} />,
});
