import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ListItemSwitch } from './ListItemSwitch';
import { TextareaAndroid, type TextareaAndroidProps } from './TextareaAndroid';

interface SectionConfirmationEmailProps {
  form: Form<{ confirmationEmailEnabled: boolean }>;
  /** Props of the field for the text of the email. */
  text: TextareaAndroidProps;
}

/** Switch and text for the confirmation email that users get when they join, order or apply for something. */
export function SectionConfirmationEmail({ form, text }: SectionConfirmationEmailProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Confirmation Email' });
  const textLabel = intl.formatMessage({ defaultMessage: 'Text' });
  return (
    <SectionGroup header={label}>
      <ListItemSwitch {...form.getSwitchProps('confirmationEmailEnabled')} iconLeftNameAndroid="email" label={label} />
      {form.values.confirmationEmailEnabled && <TextareaAndroid {...text} label={textLabel} placeholder={textLabel} />}
    </SectionGroup>
  );
}
