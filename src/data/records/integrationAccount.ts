/** The state of one outside service at one location. */
export interface IntegrationAccount {
  connectionStatus: string;
  syncStatus?: string;
  publishableAccessToken?: string;
  kisiAccessVisibilityType?: string;
  [option: string]: unknown;
}
