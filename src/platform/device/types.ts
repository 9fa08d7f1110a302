export interface Device {
  model: string;
  osName: string;
  osVersion: string;
  /** Android API level; undefined on other platforms. */
  androidApiLevel?: number;
  /** Version name, as shown in the store. */
  appVersion: string;
  /** Build number in the store. */
  buildNumber: number;
  /** Bundle identifier or package name. */
  appId: string;
  /** Language tags in the order of the system settings. */
  getPreferredLocales(): string[];
  /** Sets the language of the HTML document, which screen readers use. */
  showLanguage(locale: string): void;
  /** The device's current time zone. */
  getTimezoneId(): string | undefined;
  /** Two-letter country code of the system's region setting. */
  getRegion(): string | undefined;
}
