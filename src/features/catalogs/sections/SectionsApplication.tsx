import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { TextareaAndroid } from '@/ui/inputs/TextareaAndroid';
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
  const intl = useIntl();
  const { confirmationEmailEnabled, isApplicable } = form.values;
  const emailLabel = intl.formatMessage({ defaultMessage: 'Confirmation Email' });
  const textLabel = intl.formatMessage({ defaultMessage: 'Text' });
  const toggle = (name: 'isApplicable' | 'confirmationEmailEnabled') => ({
    isChecked: form.values[name],
    onChange: (isOn: boolean) => {
      animateEaseInEaseOutIOS();
      form.change({ [name]: isOn });
    },
  });

  return (
    <>
      <SectionGroup header={label}>
        <ListItemSwitch {...toggle('isApplicable')} label={label} />
        {isApplicable && children}
      </SectionGroup>
      {isApplicable && (
        <SectionGroup header={emailLabel}>
          <ListItemSwitch {...toggle('confirmationEmailEnabled')} iconLeftNameAndroid="email" label={emailLabel} />
          {confirmationEmailEnabled && (
            <TextareaAndroid {...form.field('templateEmail')} label={textLabel} placeholder={textLabel} />
          )}
        </SectionGroup>
      )}
    </>
  );
}
