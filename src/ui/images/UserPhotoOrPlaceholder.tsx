import { StyleSheet } from 'react-native';
import { BUTTON_FULL_PHOTO_BIG } from '@/ui/rows/rowHeights';
import { PhotoPlaceholder } from './PhotoPlaceholder';
import { ProgressiveImage } from './ProgressiveImage';

export interface UserPhotoOrPlaceholderProps {
  diameter?: number;
  userFullName?: string;
  userPhotoUrl?: string;
}

export function UserPhotoOrPlaceholder({
  diameter = BUTTON_FULL_PHOTO_BIG,
  userFullName,
  userPhotoUrl,
}: UserPhotoOrPlaceholderProps) {
  if (!userPhotoUrl) return <PhotoPlaceholder label={userFullName} size={diameter} />;
  return (
    <ProgressiveImage
      url={userPhotoUrl}
      styleAspectRatio={1}
      styleWidth={diameter}
      style={[styles.photo, { borderRadius: diameter / 2 }]}
    />
  );
}

const styles = StyleSheet.create({
  photo: { flexGrow: 0, flexShrink: 0 },
});
