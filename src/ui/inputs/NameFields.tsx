import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { TextInputAndroid, type TextInputAndroidProps } from './TextInputAndroid';

export interface NameFieldsProps extends Pick<TextInputAndroidProps, 'autoComplete'> {
  form: Form<{ name: string; surname: string }>;
  autoFocus?: boolean;
}

/** First and last name of a person. Only the first name is required. */
export function NameFields({ form, autoComplete, autoFocus }: NameFieldsProps) {
  const intl = useIntl();
  const firstName = intl.formatMessage({ id: 'utils-fields-first-name', defaultMessage: 'First Name' });
  const lastName = intl.formatMessage({ id: 'utils-fields-last-name', defaultMessage: 'Last Name' });

  return (
    <>
      <TextInputAndroid
        {...form.getFieldProps('name')}
        autoComplete={autoComplete}
        autoFocus={autoFocus}
        isRequired
        iconLeftNameAndroid="person-outline"
        label={firstName}
        placeholder={firstName}
        autoCapitalize="sentences"
        textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: firstName })}
      />
      <TextInputAndroid
        {...form.getFieldProps('surname')}
        autoComplete={autoComplete}
        label={lastName}
        placeholder={lastName}
        autoCapitalize="sentences"
      />
    </>
  );
}
