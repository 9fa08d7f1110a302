import { useIntl } from 'react-intl';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { openURLEmbedded, prependHttp } from '@/ui/navigation/openURL';
import { ButtonContact } from './ButtonContact';

/** Opens somebody's website over the app. */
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
