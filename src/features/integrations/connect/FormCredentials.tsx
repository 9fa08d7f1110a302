import { useIntl } from 'react-intl';
import { isStringFilled } from '@/data/forms/validation';
import { type Form, useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { ModalForm } from '@/ui/modals/ModalForm';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { ConnectFormDefinition } from './connectForms';
import { InputCredential } from './InputCredential';
import { SelectAccountCurrency } from './SelectAccountCurrency';
import { SelectMerchantCountry } from './SelectMerchantCountry';

/** Form values by their field names in the request. */
export type Credentials = Record<string, string>;
export type CredentialsForm = Form<Credentials>;

interface FormCredentialsProps extends ConnectFormDefinition {
  labelSubmit: string;
  connect: (credentials: Credentials) => Promise<unknown>;
  /** Called after the service was connected, while the dialog is still open. */
  onConnected: () => void;
}

const initialSelectValues = { countryType: 'kz', currencyCode: 'ARS' };

/** The form for the credentials of a service. They are kept only in memory, and discarded when the dialog closes. */
export function FormCredentials({ labelSubmit, connect, onConnected, ...props }: FormCredentialsProps) {
  const { credentials, choice, isLogin, isOpenedWithoutFocus, helpAddress, textError } = props;
  const intl = useIntl();
  const names = credentials.map(({ name }) => name);
  const form = useForm<Credentials>({
    initialValues: {
      ...Object.fromEntries(names.map((name) => [name, ''])),
      ...(choice && { [choice]: initialSelectValues[choice] }),
    },
    validators: Object.fromEntries(names.map((name) => [name, isStringFilled])),
  });
  const submit = useSubmit(() => connect(form.getValues()), { onSuccess: onConnected });

  const inputs = credentials.map((credential, index) => (
    <InputCredential
      key={credential.name}
      {...credential}
      form={form}
      helpAddress={helpAddress}
      textError={textError}
      autoFocus={index === 0 && !isOpenedWithoutFocus}
    />
  ));
  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'Connect Account' })}
      form={form}
      submit={submit}
      labelSubmit={labelSubmit}
    >
      {choice === 'countryType' && <SelectMerchantCountry form={form} />}
      {isLogin ? (
        <SectionGroup>{inputs}</SectionGroup>
      ) : (
        inputs.map((input) => <SectionGroup key={input.key}>{input}</SectionGroup>)
      )}
      {choice === 'currencyCode' && <SelectAccountCurrency form={form} />}
    </ModalForm>
  );
}
