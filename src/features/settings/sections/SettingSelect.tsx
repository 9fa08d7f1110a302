import { usePlace } from '@/data/hooks/place';
import { useOrganizationPatch } from '@/data/hooks/useOrganizationPatch';
import type { Organization } from '@/data/records/organization';
import { selectOrganizationById } from '@/data/selectors/organizations';
import { useAppStore } from '@/data/store/hooks';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import type { SelectItem } from '@/ui/inputs/selectItems';

type ChoiceField = {
  [Field in keyof Organization]-?: Organization[Field] extends string | undefined ? Field : never;
}[keyof Organization];

export interface SettingSelectProps<Value extends string> {
  /** The field of the location that holds the choice. */
  field: ChoiceField;
  label: string;
  items: readonly SelectItem<Value>[];
  iconLeftNameAndroid?: MaterialIconName;
  /** What a choice changes, where other fields follow it. */
  getChanges?: (value: Value, stored: Organization) => Partial<Organization>;
}

/** A choice that a location makes. Stands in a `SectionGroup`, whose footer explains what is chosen. */
export function SettingSelect<Value extends string>({ field, getChanges, ...select }: SettingSelectProps<Value>) {
  const { organization } = usePlace();
  const store = useAppStore();
  const patch = useOrganizationPatch(organization.id);
  return (
    <ListItemSelect
      {...select}
      modeAndroid="dialog"
      selected={organization[field] as Value | undefined}
      onChange={(value) => {
        // The location may have changed while somebody was choosing.
        const stored = selectOrganizationById(store.getState(), organization.id) ?? organization;
        patch(getChanges?.(value, stored) ?? { [field]: value });
      }}
    />
  );
}
