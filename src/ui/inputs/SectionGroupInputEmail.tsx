import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { TextInputAndroidProps } from './TextInputAndroid';
import { TextInputEmail } from './TextInputEmail';

interface SectionGroupInputEmailProps extends TextInputAndroidProps {
  textError?: ReactNode;
  footer?: ReactNode;
}

export function SectionGroupInputEmail({ textError, footer, ...props }: SectionGroupInputEmailProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Email' });
  return (
    <SectionGroup>
      <TextInputEmail
        {...props}
        textErrorAndroid={textError ?? intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label })}
        textHelperAndroid={footer}
      />
    </SectionGroup>
  );
}
