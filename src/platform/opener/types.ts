/** Ways out of the app. All but the store's page fail when nothing on the device opens the address. */
export interface Opener {
  /** Lets the system choose the app: the browser, the dialler, the mail app. */
  openWithSystem(url: string): Promise<void>;
  /** Shows a web page over the app. */
  openInAppBrowser(url: string): Promise<void>;
  /** The address that an outside page goes to when it is done; it may add a query. */
  returnLink: string;
  /**
   * Shows a web page over the app until it goes to `returnAddress`, and gives the link by which it came there; nothing
   * when it was closed. The address is the `returnLink`, or begins with it. A newer page takes the place of an older one.
   */
  openUntilReturn(url: string, returnAddress?: string): Promise<string | undefined>;
  /** Opens the app's page in the phone's store, where it can be updated. Never fails. */
  openAppStorePage(iosAppStoreId?: string): Promise<void>;
  /** Opens the app's page in the system's settings. */
  openAppSettings(): Promise<void>;
}
