import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import {
  ActivityIndicator,
  type DimensionValue,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native';
import type { ImageSelected, PhotoOptions } from '@/platform/photos/types';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { type MediaSourceOption, useMediaPicker } from '@/ui/device/useMediaPicker';
import { MaterialIcon } from '@/ui/images/MaterialIcon';

export interface ImagePickerConfig extends Omit<PhotoOptions, 'width' | 'height'> {
  /** Size of the cropped image in pixels. */
  cropperPhotoWidth: number;
  cropperPhotoHeight: number;
  /** Further options in the dialog that asks where to take the photo from. */
  customButtons: MediaSourceOption[];
}

interface AreaSize {
  styleAspectRatio?: number;
  styleMaxWidth?: number;
  styleWidth?: DimensionValue;
}

interface ImageUploadContainerProps extends ViewProps, AreaSize {
  imagePickerConfig: ImagePickerConfig;
  onImageSelect: (image: ImageSelected) => void;
  /** Shows a spinner. The user can still pick another photo. */
  isLoading?: boolean;
  styleBorderRadius?: number;
  url?: string;
  renderPhoto?: (photo: AreaSize & { url?: string; style: StyleProp<ImageStyle> }) => ReactNode;
}

/** Image that opens the photo picker when tapped. */
export function ImageUploadContainer({
  imagePickerConfig: { cropperPhotoWidth, cropperPhotoHeight, customButtons, ...photoOptions },
  onImageSelect,
  isLoading = false,
  styleAspectRatio,
  styleMaxWidth,
  styleWidth = '100%',
  styleBorderRadius,
  url,
  renderPhoto,
  style,
  ...viewProps
}: ImageUploadContainerProps) {
  const intl = useIntl();
  const picker = useMediaPicker({
    cropperToolbarTitle: intl.formatMessage({ defaultMessage: 'Move and Scale' }),
    width: cropperPhotoWidth,
    height: cropperPhotoHeight,
    mediaType: 'photo',
    ...photoOptions,
  });
  const size = { styleAspectRatio, styleMaxWidth, styleWidth };
  return (
    <View
      {...viewProps}
      style={[style, styles.container, { aspectRatio: styleAspectRatio, maxWidth: styleMaxWidth, width: styleWidth }]}
    >
      <TouchableRipple
        label={intl.formatMessage({ defaultMessage: 'Choose Photo' })}
        color={WHITE}
        isRippleInFront
        isLoading={isLoading}
        onTap={() => picker.chooseSource(onImageSelect, customButtons)}
        style={[styles.area, { borderRadius: styleBorderRadius }]}
      >
        {renderPhoto?.({ ...size, url, style: styles.photo })}
        <View style={styles.shade} />
        {isLoading ? (
          <ActivityIndicator aria-hidden color={WHITE} />
        ) : (
          <MaterialIcon name="photo-camera" size={ACTION_ICON_SIZE_ANDROID} color={WHITE} />
        )}
      </TouchableRipple>
    </View>
  );
}

const WHITE = '#ffffff';

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  photo: { position: 'absolute', left: 0, top: 0 },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#00000099' },
});
