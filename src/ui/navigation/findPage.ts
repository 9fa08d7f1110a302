import { matchPath } from './matchPath';
import { type PagePattern, TABS, type TabName } from './pages';

export interface MatchedPage {
  tab: TabName;
  page: PagePattern;
  parameters: Record<string, string>;
}

/** Splits a link into its path and query, without the fragment. */
export function parsePath(href: string): { pathname: string; search: string } {
  const [address = ''] = (href || '/').split('#');
  const start = address.indexOf('?');
  if (start === -1) return { pathname: address, search: '' };
  const search = address.slice(start);
  return { pathname: address.slice(0, start), search: search === '?' ? '' : search };
}

/** Returns the page of a link with its path and query parameters, or undefined if the link isn't a page of the app. */
export function findPage(href: string): MatchedPage | undefined {
  const { pathname, search } = parsePath(href);
  const filters = Object.fromEntries(new URLSearchParams(search));
  const home = pathname.replace(/\/$/, '').toLowerCase();

  for (const tab of Object.keys(TABS) as TabName[]) {
    if (home === TABS[tab].home) return { tab, page: TABS[tab].home, parameters: filters };
    for (const page of TABS[tab].patterns) {
      const parameters = matchPath(pathname, page);
      if (parameters) return { tab, page, parameters: { ...filters, ...decodeParameters(parameters) } };
    }
  }
  return undefined;
}

function decodeParameters(parameters: Record<string, string>): Record<string, string> {
  return Object.fromEntries(Object.entries(parameters).map(([name, value]) => [name, decodeParameter(value)]));
}

/** Returns an invalid escape sequence unchanged, such as the "%" in "100%". */
function decodeParameter(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
