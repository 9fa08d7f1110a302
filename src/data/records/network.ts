/** The operator's network, which this build serves. */
export interface Network {
  id: string;
  /** Owner of the network. */
  userRef: string;
  title: string;
  /** URL of the network's website, without a path. */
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
