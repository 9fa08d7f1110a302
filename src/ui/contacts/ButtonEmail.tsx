import { useIntl } from 'react-intl';
import { getMailtoUrl } from '@/data/texts/safeLinks';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { copyText } from '@/ui/device/copyText';
import { openURLExternally } from '@/ui/navigation/openURL';
import { ButtonContact } from './ButtonContact';

/** Opens a new email. A long press copies the address. */
export function ButtonEmail({ value = '' }: { value?: string }) {
  const intl = useIntl();
  return (
    <ButtonContact
      iconNameAndroid="mail"
      label={intl.formatMessage({ id: 'email-action', defaultMessage: 'Email' })}
      isDisabled={isStringTrimmedEmpty(value)}
      onTap={() => openURLExternally(getMailtoUrl(value))}
      onLongTap={() => copyText({ intl, text: value })}
    />
  );
}
