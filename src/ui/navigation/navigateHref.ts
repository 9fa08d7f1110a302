import type { NavigationState, PartialState } from '@react-navigation/native';
import { Platform } from 'react-native';
import { findPage } from './findPage';
import { getPathInApp, openURLEmbedded } from './openURL';
import { TABS } from './pages';

interface Navigator {
  getParent(): Navigator | undefined;
  getState(): NavigationState | PartialState<NavigationState> | undefined;
}

export interface NavigateHrefOptions {
  href: string;
  /** Opens links that aren't pages of the app. */
  hrefOpenMobile?: (href: string) => void;
  navigation: Navigator & { navigate(name: string, parameters: object, options: { pop: boolean }): void };
}

/**
 * Opens a link from any screen. Its page opens on top of the current one. If the page is already open below, the app
 * goes back to it. The first page of a tab opens in its own tab.
 */
export function navigateHref({ href, hrefOpenMobile = openURLEmbedded, navigation }: NavigateHrefOptions): void {
  const target = findPage(getPathInApp(href) ?? href);
  if (!target) {
    hrefOpenMobile(href);
    return;
  }
  const isFirst = target.page === TABS[target.tab].home;
  const root = getRootState(navigation);
  const tab = (!isFirst && getActiveTab(root)) || target.tab;
  const page = { screen: target.page, params: target.parameters, initial: false, pop: true };
  const open = () => navigation.navigate('TabsHome', { screen: tab, params: page }, { pop: true });
  if (Platform.OS !== 'web' || !root?.index) {
    open();
    return;
  }
  // Close the dialog first, and open the page in the next task. In a single update, React Navigation would go back in
  // the browser's history and add an entry at the same time, and the URL would no longer match the page.
  navigation.navigate('TabsHome', {}, { pop: true });
  setTimeout(open);
}

/** Returns the state of the root navigator, which contains the tabs and the modal screens above them. */
function getRootState(navigator: Navigator): ReturnType<Navigator['getState']> {
  const parent = navigator.getParent();
  return parent ? getRootState(parent) : navigator.getState();
}

function getActiveTab(root: ReturnType<Navigator['getState']>): string | undefined {
  const tabs = root?.routes.find(({ name }) => name === 'TabsHome')?.state;
  return tabs?.routes[tabs.index ?? 0]?.name;
}
