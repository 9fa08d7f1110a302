import { useIntl } from 'react-intl';
import { getTelUrl } from '@/data/texts/phoneNumbers';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { copyText } from '@/ui/device/copyText';
import { openURLExternally } from '@/ui/navigation/openURL';
import { ButtonContact } from './ButtonContact';

/** Calls the phone number. A long press copies it. */
export function ButtonPhoneNumber({ value = '' }: { value?: string }) {
  const intl = useIntl();
  return (
    <ButtonContact
      iconNameAndroid="call"
      label={intl.formatMessage({ id: 'call-action', defaultMessage: 'Call' })}
      isDisabled={isStringTrimmedEmpty(value)}
      onTap={() => openURLExternally(getTelUrl(value))}
      onLongTap={() => copyText({ intl, text: value })}
    />
  );
}
