import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { useRetryOnError } from '@/data/hooks/useRetryOnError';
import { useAppSelector, useAppStore } from '@/data/store/hooks';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { fetchOperatorNetwork } from './fetchOperatorNetwork';

/** Renders the app once the record of its network is loaded. */
export function MiddlewareNetworkLoadingNative({ children }: { children: ReactNode }) {
  const intl = useIntl();
  const store = useAppStore();
  const hasNetworkRecord = useAppSelector((state) => Boolean(state.networkReducers.network));
  const [isLoading, setIsLoading] = useState(true);
  const [error, setError] = useState<ApiError>();

  const loadNetwork = async () => {
    // After an error, the stored record is used if there is one.
    setError(await fetchOperatorNetwork(store));
    setIsLoading(false);
  };
  const load = () => {
    setIsLoading(true);
    loadNetwork();
  };
  const loadAtStart = useEffectEvent(load);
  useEffect(() => loadAtStart(), []);
  const loadAfterPurge = useEffectEvent(() => hasNetworkRecord || isLoading || load());
  // biome-ignore lint/correctness/useExhaustiveDependencies: it goes with all that is stored.
  useEffect(() => void loadAfterPurge(), [hasNetworkRecord]);
  useRetryOnError(loadNetwork, hasNetworkRecord || isLoading ? undefined : error);

  if (hasNetworkRecord) return children;
  if (isLoading) return <PageBodyLoading />;
  return (
    <PageBodyError
      error={error}
      connectionErrorText={intl.formatMessage({
        id: 'components-page-error-no-app-config-text',
        defaultMessage: 'Could not start the app. Check your internet connection and try again.',
      })}
      onRetry={load}
    />
  );
}
