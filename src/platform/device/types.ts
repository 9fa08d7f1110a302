export interface Device {
  model: string;
  osName: string;
  osVersion: string;
  /** Android's API level; absent elsewhere. */
  androidApiLevel?: number;
  /** The installed app's version as the store shows it. */
  appVersion: string;
  /** The build number that the store counts. */
  buildNumber: number;
  /** The app's identifier in the store. */
  appId: string;
  /** Language tags as the person ordered them in the system's settings. */
  getPreferredLocales(): string[];
  /** Tells a browser, and with it screen readers, in which language the app speaks. */
  showLanguage(locale: string): void;
  /** The time zone that the system's clock follows, as it is now. */
  getTimezoneId(): string | undefined;
  /** Two-letter code of the country that the system is set to. */
  getRegion(): string | undefined;
}
