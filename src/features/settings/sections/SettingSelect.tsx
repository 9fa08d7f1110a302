import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Organization } from '@/data/records/organization';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import type { SelectItem } from '@/ui/inputs/selectItems';
import { useAutosaveSettings } from './useAutosaveSettings';

type ChoiceField = {
  [Field in keyof Organization]-?: Organization[Field] extends string | undefined ? Field : never;
}[keyof Organization];

export interface SettingSelectProps<Value extends string> {
  /** The location's field that stores the selected value. */
  field: ChoiceField;
  label: string;
  items: readonly SelectItem<Value>[];
  iconLeftNameAndroid?: MaterialIconName;
}

/** A select for a setting of the location. Render it in a `SectionGroup` with a footer that explains the options. */
export function SettingSelect<Value extends string>({ field, ...select }: SettingSelectProps<Value>) {
  const { organization } = useOrganizationContext();
  const change = useAutosaveSettings(select.label);
  return (
    <ListItemSelect
      {...select}
      modeAndroid="dialog"
      selected={organization[field] as Value | undefined}
      onChange={(value) => change({ [field]: value })}
    />
  );
}
