import { View } from 'react-native';
import type { ImageSelected } from '@/platform/photos/types';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { useMediaPicker } from '@/ui/device/useMediaPicker';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { OrganizationMedia, type OrganizationMediaProps } from './OrganizationMedia';

interface OrganizationMediaWithActionsProps {
  organizationMedia: OrganizationMediaProps['media'];
  /** Of the button that adds more. */
  label: string;
  onOrganizationMediaOpen: OrganizationMediaProps['onTap'];
  /** Hears of each picture or video that is picked. */
  onOrganizationMediaSelect: (image: ImageSelected) => void;
}

/** The gallery of a location that is being edited. */
export function OrganizationMediaWithActions({
  organizationMedia,
  label,
  onOrganizationMediaOpen,
  onOrganizationMediaSelect,
}: OrganizationMediaWithActionsProps) {
  const picker = useMediaPicker({ multiple: true });
  return (
    <View>
      {/* What was added shows first. */}
      <OrganizationMedia key={organizationMedia.length} media={organizationMedia} onTap={onOrganizationMediaOpen} />
      <FlexboxRowCentered>
        <ButtonFullListItem
          typeAndroid="filled-tonal"
          iconLeftNameAndroid="add-a-photo"
          label={label}
          onTap={() => picker.openSources(onOrganizationMediaSelect)}
        />
      </FlexboxRowCentered>
    </View>
  );
}
