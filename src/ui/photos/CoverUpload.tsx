import { useIntl } from 'react-intl';
import type { PhotoUploadProps } from '@/data/hooks/usePhotoUpload';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { getDeletePhotoButton } from './getDeletePhotoButton';
import { ImageUploadContainer } from './ImageUploadContainer';

/**
 * Upload area for the wide cover image of a room, desk, event or product. Takes the `area` of `usePhotoUpload` as its
 * props.
 */
export function CoverUpload({ url, isLoading, onPhotoUploadTap, onPhotoDeleteTap }: PhotoUploadProps) {
  const intl = useIntl();
  const customButtons = url ? [getDeletePhotoButton({ intl, onTap: onPhotoDeleteTap })] : [];

  return (
    <FlexboxRowCentered>
      <ImageUploadContainer
        imagePickerConfig={{ ...pickerConfig, customButtons }}
        onImageSelect={onPhotoUploadTap}
        isLoading={isLoading}
        styleAspectRatio={WIDTH / HEIGHT}
        styleMaxWidth={getMediaMobileMaxWidth()}
        url={url}
        renderPhoto={(photo) => <ProgressiveImage {...photo} />}
      />
    </FlexboxRowCentered>
  );
}

const WIDTH = 1600;
const HEIGHT = 800;

const pickerConfig = {
  cropping: true,
  cropperPhotoWidth: WIDTH,
  cropperPhotoHeight: HEIGHT,
  imageMaxWidth: 2 * WIDTH,
  imageMaxHeight: 2 * HEIGHT,
};
