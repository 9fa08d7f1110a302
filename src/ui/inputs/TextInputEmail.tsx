import { useIntl } from 'react-intl';
import { TextInputAndroid, type TextInputAndroidProps } from './TextInputAndroid';

export function TextInputEmail({ onChange, ...props }: TextInputAndroidProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Email' });
  return (
    <TextInputAndroid
      autoComplete="email"
      {...props}
      type="email"
      // Remove the space that keyboards add after a suggested email address.
      onChange={(text) => onChange?.(text.trim())}
      autoCapitalize="none"
      autoCorrect={false}
      label={label}
      placeholder={label}
    />
  );
}
