import { type ReactNode, useEffect, useState } from 'react';
import { type IntlShape, RawIntlProvider } from 'react-intl';
import { loadFormatter } from '@/i18n/formatter';
import { device } from '@/platform/device';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';

/** Gives everything below the texts and formats of the device's language, as it was when the app started. */
export function IntlProviderNative({ children }: { children: ReactNode }) {
  const [intl, setIntl] = useState<IntlShape>();

  useEffect(() => {
    loadFormatter(device.getPreferredLocales()).then((loaded) => {
      device.showLanguage(loaded.locale);
      setIntl(loaded);
    });
  }, []);

  return intl ? <RawIntlProvider value={intl}>{children}</RawIntlProvider> : <PageBodyLoading />;
}
