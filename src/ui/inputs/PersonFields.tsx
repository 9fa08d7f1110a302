import type { PersonFormValues } from '@/data/forms/personFields';
import type { Form } from '@/data/hooks/useForm';
import { SectionGroupInputEmail } from './SectionGroupInputEmail';
import { SectionGroupInputPhoneNumber } from './SectionGroupInputPhoneNumber';
import { SectionGroupNames } from './SectionGroupNames';

interface PersonFieldsProps {
  /** A form with `emptyPersonForm` as its initial values, and with `personValidators`. */
  form: Form<PersonFormValues>;
  /** Explains what the email address is used for. */
  footerEmail?: string;
}

/**
 * Name and contact fields for a person who is invited to a location, or registered as a visitor. Autocomplete is off,
 * because the next visitor at the reception could see the suggestions.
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
