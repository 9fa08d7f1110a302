import { useIntl } from 'react-intl';
import type { PhotoUploadProps } from '@/data/hooks/usePhotoUpload';
import { getPhotoDiameter } from '@/ui/images/getPhotoDiameter';
import { PhotoPlaceholder } from '@/ui/images/PhotoPlaceholder';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { UserPhotoWrapper } from '@/ui/images/UserPhotoWrapper';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { getDeletePhotoButton } from './getDeletePhotoButton';
import { ImageUploadContainer } from './ImageUploadContainer';

interface UserPhotoUploadProps extends PhotoUploadProps {
  /** The user's name, for the placeholder. */
  label: string;
  diameter?: number;
}

/** Upload area for a round profile photo. Takes the `area` of `usePhotoUpload` as its props. */
export function UserPhotoUploadWithPlaceholder({
  label,
  diameter = getPhotoDiameter(),
  url,
  isLoading,
  onPhotoUploadTap,
  onPhotoDeleteTap,
}: UserPhotoUploadProps) {
  const intl = useIntl();
  const customButtons = url ? [getDeletePhotoButton({ intl, onTap: onPhotoDeleteTap })] : [];

  return (
    <FlexboxRowCentered>
      <UserPhotoWrapper diameter={diameter}>
        <ImageUploadContainer
          imagePickerConfig={{ ...pickerConfig, customButtons }}
          onImageSelect={onPhotoUploadTap}
          isLoading={isLoading}
          styleAspectRatio={1}
          styleWidth={diameter}
          styleBorderRadius={diameter}
          url={url}
          renderPhoto={(photo) =>
            photo.url ? (
              <ProgressiveImage {...photo} />
            ) : (
              <PhotoPlaceholder label={label} size={diameter} style={photo.style} />
            )
          }
        />
      </UserPhotoWrapper>
    </FlexboxRowCentered>
  );
}

const SIZE = 800;

const pickerConfig = {
  cropping: true,
  cropperPhotoWidth: SIZE,
  cropperPhotoHeight: SIZE,
  cropperBorderRadiusWeb: SIZE,
  imageMaxWidth: 2 * SIZE,
  imageMaxHeight: 2 * SIZE,
};
