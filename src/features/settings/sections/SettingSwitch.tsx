import type { ReactNode } from 'react';
import { usePlace } from '@/data/hooks/place';
import { useOrganizationPatch } from '@/data/hooks/useOrganizationPatch';
import type { Organization } from '@/data/records/organization';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';

export interface SettingSwitchProps {
  /** The field of the location that is turned on and off. */
  field: keyof Organization & `${string}Enabled`;
  label: string;
  textHelper: ReactNode;
  header?: string;
  iconLeftNameAndroid?: MaterialIconName;
}

/** Something that a location has or hasn't. */
export function SettingSwitch({ field, ...section }: SettingSwitchProps) {
  const { organization } = usePlace();
  const patch = useOrganizationPatch(organization.id);
  return (
    <SectionGroupSwitch
      {...section}
      isModeButtonAndroid
      isChecked={Boolean(organization[field])}
      onChange={(isEnabled) => patch({ [field]: isEnabled })}
    />
  );
}
