import { useIntl } from 'react-intl';
import { useSubmit } from '@/data/hooks/useSubmit';
import { getLocalesWithNativeName } from '@/i18n/locales';
import { device } from '@/platform/device';
import { openAppSettings } from '@/platform/opener';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';

/** Android 13, the first version that has a language setting for each app. */
const API_LEVEL_WITH_APP_LANGUAGES = 33;

export function ButtonFullLanguage() {
  const intl = useIntl();
  const { submit } = useSubmit(openAppSettings);
  if (!device.androidApiLevel || device.androidApiLevel < API_LEVEL_WITH_APP_LANGUAGES) return null;
  return (
    <ButtonFullAndroid
      iconLeftNameAndroid="language"
      label={intl.formatMessage({ defaultMessage: 'Language' })}
      value={getLocalesWithNativeName().find(({ key }) => key === intl.locale)?.nativeName}
      onTap={submit}
    />
  );
}
