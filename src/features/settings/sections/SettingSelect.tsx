import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Organization } from '@/data/records/organization';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import type { SelectItem } from '@/ui/inputs/selectItems';
import { useChangeSettings } from './useChangeSettings';

type ChoiceField = {
  [Field in keyof Organization]-?: Organization[Field] extends string | undefined ? Field : never;
}[keyof Organization];

export interface SettingSelectProps<Value extends string> {
  /** The field of the location that holds the choice. */
  field: ChoiceField;
  label: string;
  items: readonly SelectItem<Value>[];
  iconLeftNameAndroid?: MaterialIconName;
}

/** A choice that a location makes. Stands in a `SectionGroup`, whose footer explains what is chosen. */
export function SettingSelect<Value extends string>({ field, ...select }: SettingSelectProps<Value>) {
  const { organization } = useOrganizationContext();
  const change = useChangeSettings();
  return (
    <ListItemSelect
      {...select}
      modeAndroid="dialog"
      selected={organization[field] as Value | undefined}
      onChange={(value) => change({ [field]: value })}
    />
  );
}
