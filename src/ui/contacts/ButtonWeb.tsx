import { useIntl } from 'react-intl';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { openURLEmbedded, prependHttp } from '@/ui/navigation/openURL';
import { ButtonContact } from './ButtonContact';

/** Opens a website in the in-app browser. */
export function ButtonWeb({ value = '' }: { value?: string }) {
  const intl = useIntl();
  return (
    <ButtonContact
      iconNameAndroid="web"
      label={intl.formatMessage({ id: 'web-action', defaultMessage: 'Web' })}
      isDisabled={isStringTrimmedEmpty(value)}
      onTap={() => openURLEmbedded(prependHttp(value.trim()))}
    />
  );
}
