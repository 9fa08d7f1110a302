import {
  CommonActions,
  type NavigationContainerRefWithCurrent,
  type NavigationState,
  type ParamListBase,
  type PartialRoute,
  type Route,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { getPageId } from '@/app/navigators/getPageId';
import { closeOverlays } from '@/platform/backButton';
import type { PagePattern } from '@/ui/navigation/pages';
import { deepLinkSources } from './deepLinkSources';
import { subscribeToHrefs } from './incomingLinks';
import { getTabFromPath } from './linking';

/**
 * Opens deep links while the app runs, each in its own tab above its first page. If the screens aren't mounted yet, the
 * latest link is stored, and the returned function opens it.
 */
export function useIncomingLinks(navigation: NavigationContainerRefWithCurrent<ParamListBase>) {
  const kept = useRef<string>(undefined);

  const open = async (href: string) => {
    if (!navigation.isReady()) {
      kept.current = href;
      return;
    }
    const tab = getTabFromPath(href);
    // Ignore links in kiosk mode, which has no tabs to open the page in.
    if (!tab || !navigation.getRootState()?.routeNames.includes('TabsHome')) return;
    await closeOverlays();
    // Reuse the key of a page that is already open, so that it keeps its state. The new path makes it refetch.
    const opened = getNestedRoutes(getNestedRoutes(navigation.getRootState()?.routes ?? [], 'TabsHome'), tab.name);
    const routes = tab.state.routes.map((page) => ({
      ...page,
      key: opened.find(isSamePage(page))?.key,
      ...('path' in page && { path: `${page.path}#${Date.now()}` }),
    }));
    navigation.dispatch(
      CommonActions.navigate('TabsHome', { screen: tab.name, params: { state: { routes } } }, { pop: true }),
    );
  };

  const openLatest = useEffectEvent(open);
  useEffect(() => subscribeToHrefs(deepLinkSources, (href) => openLatest(href)), []);

  return () => {
    if (kept.current) open(kept.current);
    kept.current = undefined;
  };
}

type OpenRoute = NavigationState['routes'][number] | PartialRoute<Route<string>>;

const getNestedRoutes = (routes: OpenRoute[], name: string): OpenRoute[] =>
  routes.find((route) => route.name === name)?.state?.routes ?? [];

const isSamePage = (page: { name: PagePattern; params?: object }) => (route: OpenRoute) =>
  route.name === page.name && getPageId(page.name, { ...route.params }) === getPageId(page.name, { ...page.params });
