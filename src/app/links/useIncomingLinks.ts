import type { NavigationContainerRefWithCurrent, ParamListBase } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { navigateHref } from '@/ui/navigation/navigateHref';
import { subscribeToHrefs } from './incomingLinks';
import { linkSources } from './linkSources';

/**
 * Opens the links that come in while the app runs. The container stands before there is any screen in it: the newest
 * link that arrives until then is kept, and the function that is returned opens it.
 */
export function useIncomingLinks(navigation: NavigationContainerRefWithCurrent<ParamListBase>) {
  const kept = useRef<string>(undefined);

  const open = (href: string) => {
    if (!navigation.isReady()) kept.current = href;
    // A kiosk holds none of the app's pages.
    else if (navigation.getRootState()?.routeNames.includes('TabsHome'))
      navigateHref({ href, hrefOpenMobile: () => undefined, navigation });
  };

  useEffect(() => subscribeToHrefs(linkSources, open), []);

  return () => {
    if (kept.current) open(kept.current);
    kept.current = undefined;
  };
}
