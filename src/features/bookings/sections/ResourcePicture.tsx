import type { Resource } from '@/data/helpers/resources';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import type { ImageViewerOpener } from '@/ui/viewer/withImageViewer';

interface ResourcePictureProps extends ImageViewerOpener {
  resource: Resource;
}

/** The picture of a room or a desk; a tap shows all of it. */
export function ResourcePicture({ resource: { imageUrl, title }, onImageOpenTap }: ResourcePictureProps) {
  const size = { styleAspectRatio: 2, styleMaxWidth: getMediaMobileMaxWidth() };
  return (
    <FlexboxRowCentered>
      {imageUrl ? (
        <ProgressiveImage
          {...size}
          alt={title}
          url={imageUrl}
          onTap={() => onImageOpenTap({ media: [{ url: imageUrl }] })}
        />
      ) : (
        <ProgressiveImage {...size} />
      )}
    </FlexboxRowCentered>
  );
}
