import { type ReactNode, use, useDeferredValue, useSyncExternalStore } from 'react';
import { type IntlShape, RawIntlProvider } from 'react-intl';
import { setDeviceTimezoneId } from '@/data/dates/timeZones';
import { loadFormatter } from '@/i18n/formatter';
import { subscribeToAppState } from '@/platform/appState';
import { device } from '@/platform/device';

/**
 * Provides texts and formats in the device's language. Reloads them if the time zone has changed when the app becomes
 * active.
 */
export function IntlProviderNative({ children }: { children: ReactNode }) {
  // Keep the current texts until the new ones are loaded.
  const timezoneId = useDeferredValue(useSyncExternalStore(subscribeToAppState, device.getTimezoneId));
  return <RawIntlProvider value={use(loadIntl(timezoneId))}>{children}</RawIntlProvider>;
}

let latestIntl: { key: string; intl: Promise<IntlShape> } | undefined;

/** Returns the same promise until the language or time zone changes, because React calls this for each render. */
export function loadIntl(timezoneId: string | undefined): Promise<IntlShape> {
  const locales = device.getPreferredLocales();
  const key = [timezoneId, ...locales].join();
  if (latestIntl?.key !== key) latestIntl = { key, intl: loadIntlForLocales(timezoneId, locales) };
  return latestIntl.intl;
}

async function loadIntlForLocales(timezoneId: string | undefined, locales: string[]): Promise<IntlShape> {
  setDeviceTimezoneId(timezoneId);
  const intl = await loadFormatter(locales);
  device.showLanguage(intl.locale);
  return intl;
}
