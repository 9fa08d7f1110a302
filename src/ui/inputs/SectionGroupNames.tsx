import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextInputAndroid } from './TextInputAndroid';

interface SectionGroupNamesProps {
  form: Form<{ name: string; surname: string }>;
  autoFocus?: boolean;
  isDisabled?: boolean;
}

/** What a person is called: the first name they must have. */
export function SectionGroupNames({ form, autoFocus, isDisabled }: SectionGroupNamesProps) {
  const intl = useIntl();
  const firstName = intl.formatMessage({ id: 'utils-fields-first-name', defaultMessage: 'First Name' });
  const lastName = intl.formatMessage({ id: 'utils-fields-last-name', defaultMessage: 'Last Name' });

  return (
    <SectionGroup>
      <TextInputAndroid
        {...form.field('name')}
        autoFocus={autoFocus}
        isRequired
        isDisabled={isDisabled}
        iconLeftNameAndroid="person-outline"
        label={firstName}
        placeholder={firstName}
        autoCapitalize="sentences"
        textErrorAndroid={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: firstName })}
      />
      <TextInputAndroid
        {...form.field('surname')}
        isDisabled={isDisabled}
        label={lastName}
        placeholder={lastName}
        autoCapitalize="sentences"
      />
    </SectionGroup>
  );
}
