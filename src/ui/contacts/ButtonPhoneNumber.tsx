import { useIntl } from 'react-intl';
import { getPhoneLink } from '@/data/helpers/phoneNumbers';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { copyText } from '@/ui/device/copyText';
import { openURLWithSystem } from '@/ui/navigation/openURL';
import { ButtonContact } from './ButtonContact';

/** Calls a number; a long press copies it. */
export function ButtonPhoneNumber({ value = '' }: { value?: string }) {
  const intl = useIntl();
  return (
    <ButtonContact
      iconNameAndroid="call"
      label={intl.formatMessage({ id: 'call-action', defaultMessage: 'Call' })}
      isDisabled={isStringTrimmedEmpty(value)}
      onTap={() => openURLWithSystem(getPhoneLink(value))}
      onLongTap={() => copyText({ intl, text: value })}
    />
  );
}
