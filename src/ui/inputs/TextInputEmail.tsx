import { useIntl } from 'react-intl';
import { TextInputAndroid, type TextInputAndroidProps } from './TextInputAndroid';

export function TextInputEmail(props: TextInputAndroidProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Email' });
  return (
    <TextInputAndroid
      autoComplete="email"
      {...props}
      type="email"
      autoCapitalize="none"
      autoCorrect={false}
      label={label}
      placeholder={label}
    />
  );
}
