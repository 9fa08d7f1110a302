import type { ReactNode } from 'react';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionConfirmationEmail } from '@/ui/inputs/SectionConfirmationEmail';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { ItemValues } from '../rules/itemForm';

interface SectionsApplicationSettingsProps {
  form: Form<Pick<ItemValues, 'isApplicable' | 'confirmationEmailEnabled' | 'templateEmail'>>;
  /** Name of the action: "Order" or "Application". */
  label: string;
  /** Additional settings, shown while the switch is on. */
  children?: ReactNode;
}

/** The switch that allows orders or applications, and the settings of the confirmation email. */
export function SectionsApplicationSettings({ form, label, children }: SectionsApplicationSettingsProps) {
  const { isApplicable } = form.values;
  return (
    <>
      <SectionGroup header={label}>
        <ListItemSwitch {...form.getSwitchProps('isApplicable')} label={label} />
        {isApplicable && children}
      </SectionGroup>
      {isApplicable && <SectionConfirmationEmail form={form} text={form.getFieldProps('templateEmail')} />}
    </>
  );
}
