import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { type ImageViewerOpener, withImageViewer } from '@/ui/viewer/withImageViewer';
import { ProgressiveImage } from './ProgressiveImage';

interface CoverProps {
  /** What the picture is of. */
  label: string;
  url: string | null | undefined;
}

/** The wide picture at the head of a page. A tap shows it over the whole screen. */
export const Cover = withImageViewer<CoverProps>(function CoverPicture({
  label,
  url,
  onImageOpenTap,
}: CoverProps & ImageViewerOpener) {
  const onTap = url ? { alt: label, onTap: () => onImageOpenTap({ media: [{ url }] }) } : {};
  return (
    <FlexboxRowCentered>
      <ProgressiveImage url={url} styleAspectRatio={2} styleMaxWidth={getMediaMobileMaxWidth()} {...onTap} />
    </FlexboxRowCentered>
  );
});
