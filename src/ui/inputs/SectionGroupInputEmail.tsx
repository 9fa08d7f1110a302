import { useIntl } from 'react-intl';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { TextInputAndroidProps } from './TextInputAndroid';
import { TextInputEmail } from './TextInputEmail';

export function SectionGroupInputEmail({ textError, ...props }: TextInputAndroidProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Email' });
  return (
    <SectionGroup>
      <TextInputEmail
        {...props}
        textError={textError ?? intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label })}
      />
    </SectionGroup>
  );
}
