import type { ReactNode } from 'react';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionConfirmationEmail } from '@/ui/inputs/SectionConfirmationEmail';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { ItemValues } from '../rules/itemForm';

interface SectionsApplicationProps {
  form: Form<Pick<ItemValues, 'isApplicable' | 'confirmationEmailEnabled' | 'templateEmail'>>;
  /** What members do: order, or apply. */
  label: string;
  /** More on how they do it. */
  children?: ReactNode;
}

/** Whether members can order or apply for something, and the mail that they get then. */
export function SectionsApplication({ form, label, children }: SectionsApplicationProps) {
  const { isApplicable } = form.values;
  return (
    <>
      <SectionGroup header={label}>
        <ListItemSwitch {...form.toggle('isApplicable')} label={label} />
        {isApplicable && children}
      </SectionGroup>
      {isApplicable && <SectionConfirmationEmail form={form} text={form.field('templateEmail')} />}
    </>
  );
}
