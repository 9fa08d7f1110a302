import { findPage } from './findPage';
import { openURLEmbedded } from './openURL';

export interface LinkRequest {
  href: string;
  /** Opens a link that names no page of the app. */
  hrefOpenMobile?: (href: string) => void;
  navigation: { navigate(name: string, parameters: object, options: { pop: boolean }): void };
}

/**
 * Follows a link from any screen. Its page opens in the tab it belongs to, above what that tab showed; a page that the
 * tab already holds is returned to.
 */
export function navigateHref({ href, hrefOpenMobile = openURLEmbedded, navigation }: LinkRequest): void {
  const target = findPage(href);
  if (!target) {
    hrefOpenMobile(href);
    return;
  }
  const page = { screen: target.page, params: target.parameters, initial: false, pop: true };
  navigation.navigate('TabsHome', { screen: target.tab, params: page }, { pop: true });
}
