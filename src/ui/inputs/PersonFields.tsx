import type { PersonFormValues } from '@/data/forms/personFields';
import type { Form } from '@/data/hooks/useForm';
import { SectionGroupInputEmail } from './SectionGroupInputEmail';
import { SectionGroupInputPhoneNumber } from './SectionGroupInputPhoneNumber';
import { SectionGroupNames } from './SectionGroupNames';

interface PersonFieldsProps {
  /** A form that starts with `emptyPersonForm` and has the `personChecks`. */
  form: Form<PersonFormValues>;
  /** What the email will be used for. */
  footerEmail?: string;
}

/**
 * Who is invited to a location or announced there. The device knows nothing of them, and must not remember them: the next
 * visitor at the reception would read it.
 */
export function PersonFields({ form, footerEmail }: PersonFieldsProps) {
  return (
    <>
      <SectionGroupNames form={form} autoComplete="off" autoFocus />
      <SectionGroupInputEmail
        {...form.getFieldProps('email')}
        autoComplete="off"
        isRequired
        iconLeftNameAndroid="email"
        textHelper={footerEmail}
      />
      <SectionGroupInputPhoneNumber {...form.getFieldProps('phoneNumber')} autoComplete="off" />
    </>
  );
}
