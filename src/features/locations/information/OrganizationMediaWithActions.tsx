import { View } from 'react-native';
import type { ImageSelected } from '@/platform/photos/types';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { useMediaPicker } from '@/ui/device/useMediaPicker';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { OrganizationMedia, type OrganizationMediaProps } from './OrganizationMedia';

interface OrganizationMediaWithActionsProps {
  organizationMedia: OrganizationMediaProps['media'];
  /** Label of the upload button. */
  label: string;
  onOrganizationMediaOpen: OrganizationMediaProps['onTap'];
  /** Called for each selected image or video. */
  onOrganizationMediaSelect: (image: ImageSelected) => void;
}

/** Carousel with the images and videos of a location, and an upload button. */
export function OrganizationMediaWithActions({
  organizationMedia,
  label,
  onOrganizationMediaOpen,
  onOrganizationMediaSelect,
}: OrganizationMediaWithActionsProps) {
  const picker = useMediaPicker({ multiple: true });
  return (
    <View>
      {/* The key resets the carousel to the first item, which is the latest upload. */}
      <OrganizationMedia key={organizationMedia.length} media={organizationMedia} onTap={onOrganizationMediaOpen} />
      <FlexboxRowCentered>
        <ButtonFullListItem
          typeAndroid="filled-tonal"
          iconLeftNameAndroid="add-a-photo"
          label={label}
          onTap={() => picker.chooseSource(onOrganizationMediaSelect)}
        />
      </FlexboxRowCentered>
    </View>
  );
}
