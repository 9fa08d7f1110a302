/** Opens other apps and web pages. Throws if no app can open the URL, except `openAppUpdate`. */
export interface Opener {
  /** Opens a URL in the app that handles it, such as the browser, phone or mail app. */
  openExternally(url: string): Promise<void>;
  /** Opens a web page in the in-app browser. */
  openInAppBrowser(url: string): Promise<void>;
  /** URL to which external pages redirect when they are done. They may add a query. */
  appRedirectUrl: string;
  /**
   * Opens a web page until it redirects to `redirectUrl`, and returns the URL of that redirect with its query, or
   * undefined if the user closes the page. `redirectUrl` must start with `appRedirectUrl`, which is the default. Opening
   * another page closes this one.
   */
  openUntilRedirect(url: string, redirectUrl?: string): Promise<string | undefined>;
  /** Opens the app's page in the app store. Never throws. */
  openAppUpdate(iosAppStoreId?: string): Promise<void>;
  /** Opens the system settings of the app. */
  openAppSettings(): Promise<void>;
}
