import { useIntl } from 'react-intl';
import type { ViewProps } from 'react-native';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { type WithImageViewerProps, withImageViewer } from '@/ui/viewer/withImageViewer';
import { getMediaLabel } from './getMediaLabel';
import { getPhotoDiameter } from './getPhotoDiameter';
import { PhotoPlaceholder } from './PhotoPlaceholder';
import { ProgressiveImage } from './ProgressiveImage';
import { UserPhotoWrapper } from './UserPhotoWrapper';

interface UserPhotoWithShadowProps extends ViewProps {
  /** The user's name, for the placeholder. */
  label: string;
  url?: string;
  diameter?: number;
  resizeMode?: 'cover' | 'contain';
}

/** Large photo at the top of a profile. Opens full screen when tapped. */
export const UserPhotoWithShadow = withImageViewer<UserPhotoWithShadowProps>(function UserPhotoLarge({
  label,
  url,
  diameter = getPhotoDiameter(),
  resizeMode,
  onImageOpenTap,
  ...viewProps
}: UserPhotoWithShadowProps & WithImageViewerProps) {
  const intl = useIntl();
  return (
    <FlexboxRowCentered>
      <UserPhotoWrapper {...viewProps} diameter={diameter}>
        {url ? (
          <ProgressiveImage
            url={url}
            alt={getMediaLabel(intl)}
            onTap={() => onImageOpenTap({ media: [{ url }] })}
            resizeMode={resizeMode}
            styleAspectRatio={1}
            styleWidth={diameter}
            style={{ borderRadius: diameter / 2 }}
          />
        ) : (
          <PhotoPlaceholder label={label} size={diameter} />
        )}
      </UserPhotoWrapper>
    </FlexboxRowCentered>
  );
});
