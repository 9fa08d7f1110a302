import type { ReactNode } from 'react';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionConfirmationEmail } from '@/ui/inputs/SectionConfirmationEmail';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { ItemValues } from '../rules/itemForm';

interface SectionsApplicationSettingsProps {
  form: Form<Pick<ItemValues, 'isApplicable' | 'confirmationEmailEnabled' | 'templateEmail'>>;
  /** What members do: order, or apply. */
  label: string;
  /** More on how they do it. */
  children?: ReactNode;
}

/** Whether members can order or apply for something, and the mail that they get then. */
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
