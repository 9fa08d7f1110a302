import { type ReactNode, useEffect } from 'react';
import { SWRConfig, useSWRConfig } from 'swr';
import { mayPass } from '@/data/api/apiError';
import { useSelectorUserRef } from '@/data/selectors/user';

/** Cached reads are asked again only at a screen's wish, or where the server may have been in trouble. */
export function RequestCacheProvider({ children }: { children: ReactNode }) {
  return (
    <SWRConfig
      value={{
        revalidateIfStale: false,
        revalidateOnFocus: false,
        revalidateOnReconnect: false,
        shouldRetryOnError: mayPass,
      }}
    >
      {children}
    </SWRConfig>
  );
}

/** What one user has read is not there for the next. */
export function MiddlewareRequestCache() {
  const { mutate } = useSWRConfig();
  const userRef = useSelectorUserRef();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another user begins with nothing.
  useEffect(() => {
    mutate(() => true, undefined);
  }, [userRef]);
  return null;
}
