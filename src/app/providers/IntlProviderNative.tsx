import { type ReactNode, use, useDeferredValue, useSyncExternalStore } from 'react';
import { type IntlShape, RawIntlProvider } from 'react-intl';
import { setDeviceTimezoneId } from '@/data/helpers/timeZones';
import { loadFormatter } from '@/i18n/formatter';
import { subscribeAppState } from '@/platform/appState';
import { device } from '@/platform/device';

/**
 * Gives everything below the texts and formats of the device's language, as it was when its window opened. Who comes
 * back to the app in another time zone gets a new formatter, with which all times are written anew.
 */
export function IntlProviderNative({ children }: { children: ReactNode }) {
  // What is on the screen stays there until the new formatter is loaded.
  const timezoneId = useDeferredValue(useSyncExternalStore(subscribeAppState, device.getTimezoneId));
  return <RawIntlProvider value={use(loadIntl(timezoneId))}>{children}</RawIntlProvider>;
}

let latest: { key: string; intl: Promise<IntlShape> } | undefined;

/** The same promise while nothing has changed: React asks again each time that it waits for one. */
export function loadIntl(timezoneId: string | undefined): Promise<IntlShape> {
  const locales = device.getPreferredLocales();
  const key = [timezoneId, ...locales].join();
  if (latest?.key !== key) latest = { key, intl: load(timezoneId, locales) };
  return latest.intl;
}

async function load(timezoneId: string | undefined, locales: string[]): Promise<IntlShape> {
  setDeviceTimezoneId(timezoneId);
  const intl = await loadFormatter(locales);
  device.showLanguage(intl.locale);
  return intl;
}
