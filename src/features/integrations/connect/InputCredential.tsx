import { defineMessage, type MessageDescriptor, useIntl } from 'react-intl';
import { MAX_TEXT_LENGTH } from '@/data/forms/limits';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import type { ConnectFormDefinition, CredentialField } from './connectForms';
import type { CredentialsForm } from './FormCredentials';

interface InputCredentialProps extends CredentialField, Pick<ConnectFormDefinition, 'helpAddress' | 'textError'> {
  form: CredentialsForm;
  autoFocus: boolean;
}

/** The input for an API key, username or password. Autocorrection is off, because it would change the value. */
export function InputCredential({
  form,
  name,
  label,
  isHidden,
  isUnmarked,
  textHelper,
  textError,
  helpAddress,
  ...input
}: InputCredentialProps) {
  const intl = useIntl();
  const text = typeof label === 'string' ? label : intl.formatMessage(label);
  return (
    <TextInputAndroid
      {...input}
      {...form.getFieldProps(name)}
      isRequired={!isUnmarked}
      type={isHidden ? 'password' : 'text'}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="off"
      maxLength={MAX_TEXT_LENGTH}
      label={text}
      placeholder={text}
      textError={intl.formatMessage(textError ?? getErrorText(text), { label: text })}
      textHelper={
        textHelper && [
          intl.formatMessage(textHelper),
          helpAddress && ' ',
          helpAddress && (
            <ActionLinkPrimary key="help" href={helpAddress} hrefOpenMobile={openURLEmbedded}>
              {intl.formatMessage({ defaultMessage: 'Learn More' })}
            </ActionLinkPrimary>
          ),
        ]
      }
    />
  );
}

const getErrorText = (label: string): MessageDescriptor =>
  label.startsWith('A')
    ? defineMessage({ defaultMessage: 'Type an {label}.' })
    : defineMessage({ defaultMessage: 'Type a {label}.' });
