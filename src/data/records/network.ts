/** The operator network that the build serves. */
export interface Network {
  id: string;
  /** The network's owner. */
  userRef: string;
  title: string;
  /** Origin of the member web site, scheme included. */
  domain: string;
  customDomain?: string;
  subdomain: string;
  logoUrl?: string;
  chatsEnabled?: boolean;
  themeBackgroundColorTop?: string;
  themeBackgroundColorBottom?: string;
  iosAppStoreId?: string;
  androidPackageName?: string;
  createDate?: string;
  description?: string;
  privacy?: string;
  terms?: string;
}
