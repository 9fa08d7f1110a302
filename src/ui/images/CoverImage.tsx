import { useIntl } from 'react-intl';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { type WithImageViewerProps, withImageViewer } from '@/ui/viewer/withImageViewer';
import { getMediaLabel } from './getMediaLabel';
import { ProgressiveImage } from './ProgressiveImage';

interface CoverImageProps {
  url: string | null | undefined;
}

/** Wide image at the top of a page. Opens full screen when tapped. */
export const CoverImage = withImageViewer<CoverImageProps>(function CoverPicture({
  url,
  onImageOpenTap,
}: CoverImageProps & WithImageViewerProps) {
  const intl = useIntl();
  const onTap = url ? { alt: getMediaLabel(intl), onTap: () => onImageOpenTap({ media: [{ url }] }) } : {};
  return (
    <FlexboxRowCentered>
      <ProgressiveImage url={url} styleAspectRatio={2} styleMaxWidth={getMediaMobileMaxWidth()} {...onTap} />
    </FlexboxRowCentered>
  );
});
