import type { LinkingOptions, NavigationState, ParamListBase, PartialState, Route } from '@react-navigation/native';
import { appLinkPrefix } from '@/platform/links';
import { findPage } from '@/ui/navigation/findPage';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { type PagePattern, type PathParameters, TABS } from '@/ui/navigation/pages';
import { deepLinkSources } from './deepLinkSources';
import { getInitialHref } from './incomingLinks';

type AnyNavigationState = NavigationState | Omit<PartialState<NavigationState>, 'stale'>;
type PageRoute = Route<PagePattern>;

/**
 * Returns the navigation state for a link: its page above the first page of the tab. Only the page opened by a link has
 * a `path`.
 */
export function getTabFromPath(link: string) {
  const path = link.startsWith('/') ? link : `/${link}`;
  const target = findPage(path);
  if (!target) return undefined;
  const { home } = TABS[target.tab];
  const page = { name: target.page, params: target.parameters, path };
  return { name: target.tab, state: { routes: target.page === home ? [page] : [{ name: home }, page] } };
}

export function getStateFromPath(path: string): PartialState<NavigationState> | undefined {
  const tab = getTabFromPath(path);
  return tab && { routes: [{ name: 'TabsHome', state: { routes: [tab] } }] };
}

/** Returns the URL of the visible page. Modal screens have none, so the page below them counts. */
export function getPathFromState(state: AnyNavigationState): string {
  const route = findVisiblePage(state);
  if (!route) return '/';
  const segments = route.name.split('/');
  const texts = Object.entries(route.params ?? {}).filter(([, value]) => typeof value === 'string');
  const filters = texts.filter(([name]) => !segments.includes(`:${name}`));
  return getPageLink(route.name, Object.fromEntries(texts) as PathParameters<PagePattern>, Object.fromEntries(filters));
}

function findVisiblePage(state: AnyNavigationState): PageRoute | undefined {
  const shown = state.routes.slice(0, (state.index ?? state.routes.length - 1) + 1);
  for (const route of shown.reverse()) {
    if (route.name.startsWith('/')) return route as PageRoute;
    const page = route.state && findVisiblePage(route.state);
    if (page) return page;
  }
  return undefined;
}

export const linking: LinkingOptions<ParamListBase> = {
  prefixes: [appLinkPrefix],
  getInitialURL: async () => {
    const href = await getInitialHref(deepLinkSources);
    return href ? appLinkPrefix + href.slice(1) : null;
  },
  /** Links at runtime are handled by `useIncomingLinks`. */
  subscribe: () => () => undefined,
  getStateFromPath,
  getPathFromState,
};
