import type { ReactNode } from 'react';
import type { ConfirmationTexts } from '@/data/forms/confirmOrThrow';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { Organization } from '@/data/records/organization';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { useAutosaveSettings } from './useAutosaveSettings';

export interface SettingSwitchProps {
  /** The location's field that the switch turns on and off. */
  field: keyof Organization & `${string}Enabled`;
  label: string;
  textHelper: ReactNode;
  header?: string;
  iconLeftNameAndroid?: MaterialIconName;
  /** Confirmation shown before the setting is turned off, if that has consequences that the label doesn't mention. */
  questionOff?: ConfirmationTexts;
}

/** A switch for a setting of the location. */
export function SettingSwitch({ field, questionOff, ...section }: SettingSwitchProps) {
  const { organization } = useOrganizationContext();
  const change = useAutosaveSettings(section.label);
  const { submit: turnOff } = useConfirmedSubmit(
    () => questionOff,
    async () => change({ [field]: false }),
  );
  return (
    <SectionGroupSwitch
      {...section}
      isModeButtonAndroid
      isChecked={Boolean(organization[field])}
      onChange={(isEnabled) => (isEnabled || !questionOff ? change({ [field]: isEnabled }) : turnOff())}
    />
  );
}
