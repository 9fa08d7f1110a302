import { useIntl } from 'react-intl';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextInputAndroid, type TextInputAndroidProps } from './TextInputAndroid';

type Field = Pick<TextInputAndroidProps, 'value' | 'isValid' | 'onChange' | 'onBlur' | 'ref'>;

interface SectionGroupNamesProps {
  name: Field;
  surname: Field;
}

/** What a person is called: the first name they must have. */
export function SectionGroupNames({ name, surname }: SectionGroupNamesProps) {
  const intl = useIntl();
  const firstName = intl.formatMessage({ id: 'utils-fields-first-name', defaultMessage: 'First Name' });
  const lastName = intl.formatMessage({ id: 'utils-fields-last-name', defaultMessage: 'Last Name' });

  return (
    <SectionGroup>
      <TextInputAndroid
        {...name}
        isRequired
        iconLeftNameAndroid="person-outline"
        label={firstName}
        placeholder={firstName}
        autoCapitalize="sentences"
        textErrorAndroid={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: firstName })}
      />
      <TextInputAndroid {...surname} label={lastName} placeholder={lastName} autoCapitalize="sentences" />
    </SectionGroup>
  );
}
