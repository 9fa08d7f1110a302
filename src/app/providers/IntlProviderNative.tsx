import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { type IntlShape, RawIntlProvider } from 'react-intl';
import { setDeviceTimezoneId } from '@/data/helpers/timeZones';
import { loadFormatter } from '@/i18n/formatter';
import { subscribeAppState } from '@/platform/appState';
import { device } from '@/platform/device';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';

/**
 * Gives everything below the texts and formats of the device's language, as it was when the app started. Who comes back
 * to the app in another time zone gets a new formatter, with which all times are written anew.
 */
export function IntlProviderNative({ children }: { children: ReactNode }) {
  const [intl, setIntl] = useState<IntlShape>();
  const timezoneId = useSyncExternalStore(subscribeAppState, device.getTimezoneId);

  useEffect(() => {
    setDeviceTimezoneId(timezoneId);
    loadFormatter(device.getPreferredLocales()).then((loaded) => {
      device.showLanguage(loaded.locale);
      setIntl(loaded);
    });
  }, [timezoneId]);

  return intl ? <RawIntlProvider value={intl}>{children}</RawIntlProvider> : <PageBodyLoading />;
}
